import { useState } from 'react';
import { menuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { currentSite } from '@/utils/market/currentSite';
import { placeholderOf } from '../entry/searchKinds';
import { ChannelResults } from './ChannelResults';
import type { Channel } from './channels';

interface Props {
  channel: Channel;
  keyword?: string;
}

/** Goods of one theme, which can be searched, filtered and sorted. */
export const ChannelPage = ({ channel, keyword: given = '' }: Props) => {
  useStored(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid'));
  const [typed, setTyped] = useState(given);
  const [search, setSearch] = useState({ keyword: given });
  const site = currentSite();
  return (
    <Screen
      headerTitle={channel.title}
      headerProps={menuHeader}
      responsive
      targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}
    >
      <HeaderSearchBand
        type="tab"
        textInputProps={{
          value: typed,
          placeholder: channel.hint ?? placeholderOf('goods'),
          onChangeText: setTyped,
          onSubmitEditing: () => setSearch({ keyword: typed.trim() }),
        }}
        showClearButton={typed !== ''}
        clearCallback={() => {
          setTyped('');
          if (channel.showsAllOnClear) setSearch({ keyword: '' });
        }}
        showStuButton
        // The header above already has the inset of the status bar.
        style={{ minHeight: 44, paddingTop: 0, paddingHorizontal: 12 }}
      />
      <ChannelResults key={site} channel={channel} site={site} search={search} />
    </Screen>
  );
};
