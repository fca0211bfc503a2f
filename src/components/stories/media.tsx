import { useRef, useState } from 'react';
import { View } from 'react-native';
import { sandboxUrl } from '@/framework/config/buildConfig';
import * as Theme from '../theme/Theme';
import { VideoPlayer, type VideoPlayerProps } from '../video-player/VideoPlayer';
import type { Story } from './Story';

const poster = `${sandboxUrl}/pictures/goods/coat-trench/卡其/0.jpg`;

const StoryVideo = ({ name, ...props }: { name: string } & Partial<VideoPlayerProps>) => {
  const player = useRef<VideoPlayer>(null);
  const [paused, setPaused] = useState(true);
  return (
    <View style={styles.video}>
      <VideoPlayer
        ref={player}
        source={{ uri: `${sandboxUrl}/videos/${name}` }}
        poster={poster}
        paused={paused}
        showOnStart
        controlTimeout={3000}
        onPlay={() => setPaused(false)}
        onPause={() => setPaused(true)}
        onEnd={() => {
          setPaused(true);
          player.current?.seekTo(0);
        }}
        onEnterFullscreen={() => void player.current?.player.ref.current?.presentFullscreenPlayer()}
        onExitFullscreen={() => void player.current?.player.ref.current?.dismissFullscreenPlayer()}
        {...props}
      />
    </View>
  );
};

export const stories: Story[] = [
  { title: '视频', render: () => <StoryVideo name="tops.mp4" /> },
  { title: '视频：一次只响一个', render: () => <StoryVideo name="dresses.mp4" muted repeat /> },
  { title: '视频：加载失败', render: () => <StoryVideo name="none.mp4" poster={undefined} /> },
];

const styles = Theme.createStyle({
  video: { height: 240 },
});
