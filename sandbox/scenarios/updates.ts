/*
 * Both scenarios write the same release into the world's remote config in place; the forced one
 * also sets `updateVersion`.
 */
import { remoteConfig } from '../world/remoteConfig';
import type { Scenario } from './index';

const newer = { version: '6.7.0', title: '发现新版本', desc: '1、进货车支持批量改数量 2、图搜更快更准' };

export const updates: Record<string, Scenario> = {
  'update-offer': (world) => Object.assign(remoteConfig(world), newer, { isCheck: true }),
  'update-forced': (world) => Object.assign(remoteConfig(world), newer, { isCheck: true, updateVersion: true }),
};
