import { expo } from '../../../app.json';
import { settings } from './settings';

/** One API gateway of a build. */
export interface GatewayConfig {
  name: string;
  type: string;
  address: string;
  /** Public-key pins by host: an entry applies to its host and every subdomain. */
  pkInfo?: Record<string, string[]>;
  key: string;
}

/** Base address by service name. */
export type HostMap = Record<string, string>;

export const { sandboxUrl } = settings;

const gateway = (name: string, address: string, pkInfo?: Record<string, string[]>): GatewayConfig => ({
  name,
  type: 'v5',
  address: address || `${sandboxUrl}/v5`,
  pkInfo,
  key: settings.gatewayKey,
});

/** The app's name and version, the service hosts by environment and the gateways. */
export const buildConfig = {
  // The native projects start the app under this name.
  name: 'main',
  version: `v${expo.version}`,
  description: '',
  host: { prod: settings.hosts, debug: settings.hosts, release: settings.hosts } as Record<string, HostMap>,
  gw: {
    prod: gateway('正式', settings.gatewayAddress, settings.pins),
    prodSpare: gateway('备用', settings.spareGatewayAddress || settings.gatewayAddress, settings.pins),
    test: gateway('测试', settings.gatewayAddress),
  },
  RAP: { protocol: 'https', repositoryId: 22, host: settings.gatewayAddress || sandboxUrl, promiseLib: '' },
  updateAt: '',
  commitHash: '',
};

export const buildEnv = {
  env: settings.env,
  buildTime: settings.buildTime,
};

export type BuildConfig = typeof buildConfig & typeof buildEnv;
