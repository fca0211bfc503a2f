import { expect, it } from 'vitest';
import type { RefundPiece, ReturnPiece } from '@/framework/api/records/afterSale';
import type { Piece } from '@/framework/api/records/order';
import { chosenGroups, groupPieces, refundable, returnable } from './choose/pieceGroups';
import { feeLines } from './parts/feeLines';
import { groupAppliedPieces } from './parts/groupAppliedPieces';
import { refundPieceStatus } from './refund/refundPieceStatus';
import { cleanNumber } from './return/promptExpressNo';
import { returnPieceStatus } from './return/returnPieceStatus';
import { taskLine } from './return/taskLine';
import { keptPieces, waitReturnMoney } from './return/waitReturnMoney';

it.each([
  [{ takeStatus: 104, detailStatus: 1 }, 1, '缺货 / 待处理', '补货中'],
  [{ takeStatus: 102, detailStatus: 3 }, 2, '待拿货 / 退款成功', '补货中'],
  [{ takeStatus: 105, detailStatus: 2 }, 1, '已拿货 / 代发退货中', '补货中'],
  [{ takeStatus: 105, detailStatus: 4, refuseRemark: '不收' }, 1, '已拿货 / 代发退货失败', '不收'],
  [{ takeStatus: 105, detailStatus: 3 }, 1, '退货成功 / 待退款', '补货中'],
  [{ takeStatus: 105, detailStatus: 3 }, 2, '退货成功 / 退款成功', '补货中'],
  [{ takeStatus: 108, isCancel: true, cancelUserType: 2, backoffRemark: '已发' }, 1, '拿货失败 / 代发已撤销', '已发'],
  [{ takeStatus: 102, isCancel: true, cancelUserType: 1 }, 1, '待拿货 / 已取消', '补货中'],
] as const)('a refunded piece %j of a refund in %i is "%s"', (piece, status, statusText, remark) => {
  expect(refundPieceStatus({ remark: '补货中', ...piece } as RefundPiece, status)).toMatchObject({
    statusText,
    remark,
  });
});

it.each([
  [10, { status: null }, '', ''],
  [10, { status: 0, remark: '吊牌已拆' }, '代发拒绝退货申请', '代发拒绝退货申请，原因：吊牌已拆'],
  [20, { status: 1, returnStatus: 0 }, '待寄回', ''],
  [30, { status: 1, returnStatus: 0 }, '已寄回', ''],
  [40, { status: 1, returnStatus: 1, isScaned: true }, '代发退货中', ''],
  [40, { status: 1, returnStatus: 3, isScaned: true, remark: '档口休息' }, '退货失败', '原因：档口休息'],
  [100, { status: 1, returnStatus: 2, isScaned: true }, '代发已退货 / 退款成功', ''],
  [100, { status: -1, returnStatus: 3, isScaned: true, remark: '脏了' }, '已取消', '代发退货失败，脏了'],
  [20, { status: -2, backoffRemark: '超时' }, '代发已撤销', '超时'],
] as const)('in a return in %i a piece %j is "%s"', (status, piece, statusText, remark) => {
  expect(returnPieceStatus(piece as ReturnPiece, status)).toMatchObject({ statusText, remark });
});

it.each([
  [10, 1, '2天', '2天后系统将自动撤销被拒的退货申请'],
  [10, 1, '', '系统将自动撤销被拒的退货申请'],
  [10, undefined, '', ''],
  [20, 2, '6天', '6天后如未填写退货物流单号，系统将自动撤销您的退货申请(请填写寄回的物流单号)'],
  [20, undefined, '', '请填写寄回的物流单号'],
  [40, 2, '6天', ''],
] as const)('a return in %i that waits for %s says so', (status, node, left, line) => {
  expect(taskLine(status, node, left)).toBe(line);
});

it('keeps only letters and digits of a pasted number', () => {
  expect(cleanNumber(' SF 1234-5678\n')).toBe('SF12345678');
});

const piece = (id: string, more: Partial<Piece> = {}): Piece =>
  ({
    id,
    sku: 'a',
    goodsID: 2,
    goodsTypeAlias: 'Goods',
    applyStatus: 0,
    batchStatus: 102,
    price: 1000,
    realPrice: 900,
    predictHasTime: 0,
    remark: '',
    ...more,
  }) as Piece;

it('lists pieces without application, least processed first, and sends as many as were chosen', () => {
  const pieces = [
    piece('fetched', { batchStatus: 105 }),
    piece('applied', { applyStatus: 201 }),
    piece('waiting'),
    piece('gift', { sku: 'g', goodsTypeAlias: 'Gift', goodsID: 1 }),
    piece('postage', { sku: 'p', goodsTypeAlias: 'Express' }),
    piece('failed', { sku: 'b', goodsID: 1, batchStatus: 108 }),
    piece('short', { sku: 'b', goodsID: 1, batchStatus: 104, remark: '工厂补货' }),
  ];
  const groups = groupPieces(refundable(pieces));
  expect(groups.map(({ ids, tip }) => [ids, tip])).toEqual([
    [['failed', 'short'], '缺货x1 (工厂补货)；取消拿货x1'],
    [['waiting', 'fetched'], undefined],
    [['gift'], undefined],
  ]);
  const wanted = groups.map((group) => ({ ...group, isTicked: group.sku === 'a', count: 1 }));
  expect(chosenGroups(wanted)).toMatchObject([{ ids: ['waiting'], price: 900 }]);
  expect(chosenGroups(wanted.map((group) => ({ ...group, count: 0 })))).toEqual([]);
  expect(returnable(pieces).map(({ id }) => id)).toEqual(['fetched', 'waiting', 'failed', 'short']);
});

it('expects the price of returned pieces, and the fee of kept ones', () => {
  const part = (packageDetailID: string, status: number, more = {}) =>
    ({
      packageDetailID,
      status,
      returnStatus: 0,
      goodsTypeAlias: 'Goods',
      price: 500,
      realPrice: 450,
      ...more,
    }) as ReturnPiece;
  const pieces = [part('1', 1), part('2', 0), part('3', -1), part('4', 1, { returnStatus: 3 }), part('5', -2)];
  expect([waitReturnMoney(pieces), keptPieces(pieces)]).toEqual([1350, ['3', '4']]);
});

it('multiplies the price by the number of pieces', () => {
  const row = { goodsTypeAlias: 'Goods', price: 100, ids: ['1', '2', '3'] } as never;
  expect(feeLines([row])[0]).toMatchObject({ count: 3, money: 300 });
});

it('groups by size, colour and state, with the price that was paid', () => {
  const part = (id: string, more = {}) => ({
    id,
    goodsID: 1,
    goodsTypeAlias: 'Goods',
    color: '黑',
    size: 'M',
    state: 1,
    price: 500,
    realPrice: 450,
    ...more,
  });
  const others = [{ size: 'L' }, { color: '白' }, { state: 2 }, { realPrice: 440 }];
  const parts = [part('1'), ...others.map((more, index) => part(String(index + 2), more)), part('6')];
  const groups = groupAppliedPieces(
    parts as never[],
    ({ state }) => [state],
    () => ({}) as never,
  );
  expect(groups.map(({ ids }) => ids)).toEqual([['1', '6'], ['2'], ['3'], ['4'], ['5']]);
  expect(groups.map(({ price }) => price)).toEqual([450, 450, 450, 450, 440]);
});
