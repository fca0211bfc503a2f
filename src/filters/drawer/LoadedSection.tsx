import { useEffect, useEffectEvent } from 'react';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import * as Theme from '@/components/theme/Theme';
import { LoadFailed } from '../dropdown/LoadFailed';
import type { SectionProps } from '../FilterPanel';
import { FilterPanelSection } from '../panels/FilterPanelSection';
import { SectionFrame } from '../parts/SectionFrame';
import { sectionsOf } from '../state/sectionsOf';
import { usePanel } from '../state/usePanel';

/** One panel of a side filter. Loads its items if they haven't been loaded. */
export const LoadedSection = ({ panel, filters, onSelectChanged }: SectionProps) => {
  const [opened, load] = usePanel();
  const isKnown = typeof panel.items !== 'function';
  const start = useEffectEvent(() => !isKnown && load(panel));
  useEffect(() => void start(), []);

  const loaded = isKnown ? panel : opened;
  if (!loaded || loaded === 'failed') {
    return (
      <SectionFrame title={panel.panelName}>
        {loaded ? <LoadFailed onRetry={() => load(panel)} /> : <LoadingScreen style={styles.loading} />}
      </SectionFrame>
    );
  }
  const Section = panel.customPanelContent ?? FilterPanelSection;
  return sectionsOf(loaded).map((section) => (
    <Section key={section.key} panel={section} filters={filters} isShowTitle onSelectChanged={onSelectChanged} />
  ));
};

const styles = Theme.createStyle({ loading: { flex: 0, height: 96 } });
