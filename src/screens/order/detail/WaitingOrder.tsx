import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { InsetCard } from './InsetCard';
import { PIECE_PICTURE } from './PackagePieceRow';
import { WaitingCard } from './WaitingCard';
import { WaitingPage } from './WaitingPage';

const FACTS = [64, 78, 70, 56, 74, 60, 66, 80, 58, 72];

/** The skeleton of an order. */
export const WaitingOrder = () => (
  <WaitingPage state={119} foot={84 + Theme.IPHONE_X_LANDSCOPE}>
    <WaitingCard isRound entries={1} picture={32} lines={[52, 88]} style={styles.receiver} />
    <WaitingCard hasTitle entries={2} picture={PIECE_PICTURE} />
    <InsetCard>
      <Skeleton style={styles.facts}>
        {FACTS.map((weight) => (
          <SkeletonLine key={weight} weights={weight} />
        ))}
      </Skeleton>
    </InsetCard>
  </WaitingPage>
);

const styles = Theme.createStyle({
  receiver: { marginTop: -32 },
  facts: { paddingVertical: 16, gap: 20 },
});
