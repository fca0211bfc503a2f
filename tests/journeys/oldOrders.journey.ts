import { afterEach, beforeEach, expect, it } from 'vitest';
import { applicationWith, legacyApplicationsOf, legacyOrdersOf } from '../../sandbox/world/legacyOrders/legacyBook';
import { feesOfApplication } from '../../sandbox/world/legacyOrders/legacyFees';
import { sendMessage } from '../../sandbox/world/messages/inbox';
import { walletOf } from '../../sandbox/world/wallets';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { photoOf } from '../sandbox/photoOf';
import { openBuyer } from './steps';

let app: Awaited<ReturnType<typeof openBuyer>>;

beforeEach(async () => {
  app = await openBuyer();
});

afterEach(async () => {
  expect(app.errors).toEqual([]);
  await app.close();
});

const money = (): number => walletOf(app.sandbox.world, app.buyer).money;

it('leads from an exchange notice to the older orders and back, and brings the money of two of three pieces', async () => {
  const { see, tap, press, buyer, address, page, sandbox } = app;
  const { world } = sandbox;
  const opens = { app_redirect_type: 'exchange_goods' };
  sendMessage(world, buyer, { kind: NoticeMsgType.order, title: '换货', content: '档口已换货', opens });
  await page.goto(`${address}/notification-message-page?type=${NoticeMsgType.order}`);
  await tap('换货');
  await see('我的订单(旧)').waitFor();

  await press('取消订单');
  await tap('确定');
  await app.hear('已取消');
  expect(legacyOrdersOf(world, buyer)[0]?.status).toBe('CLOSED');

  await tap('待发货');
  await press('退款');
  await press(/减少$/);
  await tap('确定(1)');
  await see('退款商品(2件)').waitFor();
  await tap('提交');
  await see('退款处理中').waitFor();
  const before = money();
  const [refund] = legacyApplicationsOf(world, buyer);
  if (!refund) throw new Error('Nothing was applied for');
  const { total } = feesOfApplication(refund);
  world.clock.advance(16);
  await tap('返回');
  await tap('退款成功');
  await see('退款商品(2件)').waitFor();
  expect(money() - before).toBe(total);
  await page.goto(`${address}/bill-list`);
  await see(`旧订单 ${refund.order.id} 退款`).waitFor();

  await page.goto(`${address}/order-my-order-deprecate`);
  await tap('切换');
  await see('我的订单').waitFor();
});

it('sends pieces back, is refused, and applies again with three pictures', async () => {
  const { see, tap, press, buyer, address, page, sandbox } = app;
  const { world } = sandbox;
  const apply = async (pictures: readonly ('红色' | '蓝色' | '黑色')[], expressNo: string): Promise<void> => {
    await press('退货');
    await tap(app.inReach(page.getByRole('checkbox', { name: /^选择/ })).first());
    await tap('确定(1)');
    await tap('原因');
    await tap('质量问题');
    // The page has it once the sheet has gone.
    await app.waitUntilIdle();
    if (pictures.length > 0) {
      await tap('凭证');
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap('打开相册')]);
      const files = pictures.map((colour) => ({ colour, buffer: Buffer.from(photoOf(['coat-wool', colour])) }));
      await chooser.setFiles(
        files.map(({ colour, buffer }) => ({ name: `${colour}.png`, mimeType: 'image/png', buffer })),
      );
      await see('移除凭证3').waitFor();
      await app.waitUntilIdle();
    }
    await tap('提交');
    await page.getByRole('textbox', { name: '物流单号' }).fill(expressNo);
    await tap('提交');
    await see(`物流单号：${expressNo}`).waitFor();
  };
  await page.goto(`${address}/order-my-order-deprecate`);
  await tap('已发货');
  await press('查看物流');
  await see(/已揽收/).waitFor();
  await tap('返回');

  await apply([], 'SF1001');
  world.clock.advance(21);
  await tap('返回');
  await tap(app.inReach(page.getByText('退货失败')).first());
  await see(/^原因：请上传质量问题的照片/).waitFor();
  await see(/^提醒：.*后如您未重新申请或撤销/).waitFor();
  await tap('返回');

  const before = money();
  await apply(['红色', '蓝色', '黑色'], 'SF1002');
  const [second] = legacyApplicationsOf(world, buyer);
  if (!second) throw new Error('Nothing was applied for');
  expect(second.vouchers).toHaveLength(3);
  expect(applicationWith(world, buyer, second.lines[0]?.line.id ?? '')).toBe(second);
  world.clock.advance(21);
  await tap('返回');
  await see('退货成功').waitFor();
  expect(money() - before).toBe(feesOfApplication(second).total);

  await press('确认收货');
  await tap('确定');
  await app.hear('确认收货成功');
});
