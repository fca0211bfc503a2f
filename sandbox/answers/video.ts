import { noteWatched, watchedVideos } from '../world/watchedVideos';
import { signedIn, type Answers } from './answer';

export const video: Answers<'video'> = {
  getPlayedVideo: (world, { goodsId, uniqueId = '' }, caller) =>
    noteWatched(world, caller.user ?? uniqueId, [Number(goodsId)]),
  getSyncPlayedVideo: (world, { uniqueId = '' }, caller) =>
    noteWatched(world, signedIn(caller), watchedVideos(world, uniqueId)),
};
