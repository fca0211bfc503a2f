import { afterEach, beforeAll, expect, it } from 'vitest';
import { photoOf } from '../sandbox/photoOf';
import { lookAtGoods } from './lookAtGoods';
import { openApp, type OpenedApp } from './openApp';
import { passGuide } from './steps';

let app: OpenedApp;

beforeAll(lookAtGoods);
afterEach(() => app.close());

const photo = {
  name: 'photo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(photoOf(['dress-floral', '灰色'], ['jeans-wide', '蓝色'])),
};

const pickPhoto = async (): Promise<void> => {
  await app.tap('拍照搜索');
  const [chooser] = await Promise.all([app.page.waitForEvent('filechooser'), app.tap('打开相册')]);
  await chooser.setFiles(photo);
};

/** Pulls the frame's left edge over to the right half of the photo. */
const frameRightHalf = async (): Promise<void> => {
  const corner = await app.see('选框左上角').boundingBox();
  const end = await app.see('选框右上角').boundingBox();
  if (!corner || !end) throw new Error('There is no frame');
  const [x, y] = [corner.x + corner.width / 2, corner.y + corner.height / 2];
  await app.page.mouse.move(x, y);
  await app.page.mouse.down();
  await app.page.mouse.move(x + (end.x - corner.x) * 0.53, y, { steps: 8 });
  await app.page.mouse.up();
};

/** Titles or prices in the topmost list: those of the screens below can be found, too. */
const inResults = (text: RegExp) => app.page.getByTestId('waterfall').last().getByText(text);

const prices = async (): Promise<number[]> => {
  const texts = await inResults(/^¥\d+\.\d\d$/).allTextContents();
  return texts.map((text) => Number(text.slice(1)));
};

it('leads from one photo to goods that look like a part of it, filtered, and back to them', async () => {
  app = await openApp('buyer');
  await passGuide(app);
  await pickPhoto();
  await app.tap('下一步');
  await app.tap('知道了');
  await app.see('点这里框选图片').waitFor();
  await app.tap('知道了');
  await inResults(/连衣裙/)
    .first()
    .waitFor();

  await app.tap('框选图片');
  await app.waitUntilIdle();
  await frameRightHalf();
  await app.tap('确定');
  await inResults(/牛仔裤/)
    .first()
    .waitFor();
  expect(await inResults(/连衣裙/).count()).toBe(0);

  await app.waitUntilIdle();
  await app.tap('筛选');
  await app.tap('60-100');
  await app.tap('完成');
  const areWithin = (found: number[]) => found.length > 2 && found.every((price) => price >= 60 && price <= 100);
  await expect.poll(async () => areWithin(await prices())).toBe(true);

  await app.waitUntilIdle();
  const found = await prices();
  await inResults(/牛仔裤/)
    .first()
    .click();
  await app.see('加入进货车').waitFor();
  await app.goBack();
  await app.see('加入进货车').waitFor({ state: 'detached' });
  expect(await prices()).toEqual(found);
  expect(app.errors).toEqual([]);
});
