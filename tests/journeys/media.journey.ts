import { afterEach, beforeEach, expect, it } from 'vitest';
import { closeNotices, passGuide } from './steps';
import { openApp, type OpenedApp } from './openApp';

let app: OpenedApp;

beforeEach(async () => {
  app = await openApp();
  await closeNotices(app);
  await passGuide(app);
});

afterEach(() => app.close());

/** Whether each video of the page plays, and where it is. */
const videos = () =>
  app.page.evaluate(() =>
    [...document.querySelectorAll('video')].map(({ paused, currentTime }) => ({ isPlaying: !paused, currentTime })),
  );
const arePlaying = async (): Promise<boolean[]> => (await videos()).map(({ isPlaying }) => isPlaying);

it('plays a video, jumps in it, and stops it for another one and out of sight', async () => {
  await app.page.setViewportSize({ width: 375, height: 560 });
  await app.page.goto(`${app.address}/storybook`);
  await app.tap(app.page.getByRole('tab', { name: '视频' }));
  const handle = app.page.getByRole('slider').first();
  await app.page.getByText('00:05').first().waitFor();

  const { x, y } = await app.placeOf(handle);
  await app.page.mouse.move(x + 22, y + 22);
  await app.page.mouse.down();
  await app.page.mouse.move(x + 62, y + 22, { steps: 4 });
  await app.page.mouse.up();
  await expect.poll(async () => (await videos())[0]?.currentTime).toBeGreaterThan(1);

  const playButtons = app.page.getByLabel('播放', { exact: true });
  await app.page.getByLabel('打开声音').click();
  await playButtons.nth(1).click();
  await expect.poll(arePlaying).toEqual([false, true]);
  await playButtons.first().click();
  await expect.poll(arePlaying).toEqual([true, false]);

  await app.page.mouse.move(180, 300);
  await app.page.mouse.wheel(0, 2000);
  await expect.poll(arePlaying).toEqual([false, false]);
});

it('makes a large photo smaller before it searches by it, and keeps it out of the address', async () => {
  // A photo of 3000 × 2000 with too much in it for 500 kB; what is drawn from it is noted.
  const photo = await app.page.evaluate(() => {
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [3000, 2000];
    const painter = canvas.getContext('2d');
    const grain = painter?.createImageData(canvas.width, canvas.height);
    for (let place = 0; grain && place < grain.data.length; place += 1) grain.data[place] = (place * 7919) % 251;
    if (grain) painter?.putImageData(grain, 0, 0);
    const text = canvas.toDataURL('image/jpeg', 0.8);
    const drawn: number[] = [];
    Object.assign(window, { drawn });
    const { toBlob } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.toBlob = function save(...rest) {
      drawn.push(this.width);
      toBlob.apply(this, rest);
    };
    return text.split(',')[1] ?? '';
  });
  const chooser = app.page.waitForEvent('filechooser');
  await app.tap('拍照搜索');
  await app.tap('打开相册');
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(photo, 'base64') });
  await app.page.waitForURL(/search-stu-result/);
  expect(app.page.url()).not.toContain('base64');
  const [width] = await app.page.evaluate(() => (window as unknown as { drawn: number[] }).drawn);
  expect(width).toBeLessThan(3000);
});
