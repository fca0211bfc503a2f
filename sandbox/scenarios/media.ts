import { loseVideos } from '../world/videos/videoFiles';
import { addPosts } from '../world/posts/posts';
import type { Scenario } from './index';

/** Scenarios for posts and videos. */
export const media: Record<string, Scenario> = {
  /** For measurements. */
  'many-posts': (world) => addPosts(world, 42, 500),
  /** The files of every third goods video are gone. */
  'lost-videos': (world) => loseVideos(world, 3),
};
