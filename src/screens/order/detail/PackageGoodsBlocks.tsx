import type { ReactNode } from 'react';
import { useRowsInSteps } from '../../../components/base/useRowsInSteps';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { RowBoundary } from '../../../components/list/RowBoundary';
import type { PackageLine } from '../../../framework/api/records/order';
import { GOOD_TYPE_ALIAS } from '../../../utils/order/orderStatus';
import { InsetCard } from './InsetCard';
import { PackagePieceRow } from './PackagePieceRow';

interface Props {
  lines: readonly PackageLine[];
  isPickUp: boolean;
  /** What stands below them. */
  children?: ReactNode;
}

const kinds = [
  { kind: GOOD_TYPE_ALIAS.good, title: '商品', glyph: GLYPHS.goods },
  { kind: GOOD_TYPE_ALIAS.gift, title: '小礼品', glyph: GLYPHS.gift },
  { kind: GOOD_TYPE_ALIAS.wrapper, title: '包装盒', glyph: GLYPHS.packingBox },
];

/** The goods, gifts and boxes of a package. */
export const PackageGoodsBlocks = ({ lines, isPickUp, children }: Props) => {
  const rows = kinds.flatMap(({ kind }) =>
    lines
      .filter(({ goodsTypeAlias }) => goodsTypeAlias === kind)
      .flatMap((line) => line.detail.map((group, index) => ({ kind, line, group, key: `${line.id} ${index}` }))),
  );
  const count = useRowsInSteps(rows.length);
  const drawn = rows.slice(0, count);
  return (
    <>
      {kinds.map(({ kind, title, glyph }) => {
        const alike = drawn.filter((row) => row.kind === kind);
        if (alike.length === 0) return null;
        return (
          <InsetCard key={kind} title={title} glyph={glyph}>
            {alike.map(({ key, line, group }) => (
              <RowBoundary key={key} marksBroken>
                <PackagePieceRow line={line} group={group} isPickUp={isPickUp} />
              </RowBoundary>
            ))}
          </InsetCard>
        );
      })}
      {count === rows.length && children}
    </>
  );
};
