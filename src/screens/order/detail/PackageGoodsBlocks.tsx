import { GLYPHS } from '../../../components/icon/GLYPHS';
import { RowBoundary } from '../../../components/list/RowBoundary';
import type { PackageLine } from '../../../framework/api/records/order';
import { GOOD_TYPE_ALIAS } from '../../../utils/order/orderStatus';
import { InsetCard } from './InsetCard';
import { PackagePieceRow } from './PackagePieceRow';

interface Props {
  lines: readonly PackageLine[];
  isPickUp: boolean;
}

const kinds = [
  { kind: GOOD_TYPE_ALIAS.good, title: '商品', glyph: GLYPHS.goods },
  { kind: GOOD_TYPE_ALIAS.gift, title: '小礼品', glyph: GLYPHS.gift },
  { kind: GOOD_TYPE_ALIAS.wrapper, title: '包装盒', glyph: GLYPHS.packingBox },
];

/** The goods, gifts and boxes of a package. */
export const PackageGoodsBlocks = ({ lines, isPickUp }: Props) =>
  kinds.map(({ kind, title, glyph }) => {
    const alike = lines.filter(({ goodsTypeAlias }) => goodsTypeAlias === kind);
    if (alike.length === 0) return null;
    return (
      <InsetCard key={kind} title={title} glyph={glyph}>
        {alike.flatMap((line) =>
          line.detail.map((group, index) => (
            <RowBoundary key={`${line.id} ${index}`} marksBroken>
              <PackagePieceRow line={line} group={group} isPickUp={isPickUp} />
            </RowBoundary>
          )),
        )}
      </InsetCard>
    );
  });
