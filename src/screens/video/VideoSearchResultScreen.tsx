import { useLayoutEffect, useState } from 'react';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import { Navigator } from '@/framework/navigation/Navigator';
import { VideoGrid } from './list/VideoGrid';
import { registerVideoList } from './list/videoLists';
import { dark } from './search/dark';
import { VideoSearchResults } from './search/VideoSearchResults';

const editKeyword = (): void => Navigator.back();

/** The videos that a keyword has found. */
export default function VideoSearchResultScreen({ route }: ScreenProps<'ROUTES_VIDEO_SEARCH_RESULT'>) {
  const { keyword = '' } = route?.params ?? {};
  const [videos] = useState(() => new VideoSearchResults(keyword));
  // In a layout effect: a list that hasn't started loading would show its empty state for a frame.
  useLayoutEffect(() => {
    void videos.refresh();
    const close = registerVideoList('search', videos);
    return () => {
      videos.end();
      close();
    };
  }, [videos]);

  return (
    <Screen barStyle="light-content" style={dark.page}>
      <HeaderSearchBand
        darkModel
        type="tab"
        backButton="left"
        showSearchIcon={false}
        textInputStyle={dark.field}
        textInputProps={{ value: keyword, placeholder: '搜索' }}
        onInputPress={editKeyword}
        style={dark.band}
      />
      <VideoGrid
        videos={videos}
        source="search"
        whenEmpty={<Placeholder type="item" title="暂无搜索的宝贝" isOnDark />}
      />
    </Screen>
  );
}
