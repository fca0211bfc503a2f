import { settings } from '@/framework/config/settings';
import { monotonicNow } from '@/platform/monotonicClock';
import { getShuffleList } from '../common/getShuffleList';

interface IpService {
  name: string;
  timeout: number;
  read: (answer: string) => string | undefined;
}

const ADDRESS = /\d{1,3}(?:\.\d{1,3}){3}/;

const bareAddress = (answer: string) => (new RegExp(`^${ADDRESS.source}$`).test(answer) ? answer : undefined);

/** The second tier is used only if the first returns nothing. */
const tiers: IpService[][] = [
  [
    { name: 'ipip', timeout: 2000, read: (answer) => ADDRESS.exec(answer)?.[0] },
    { name: 'ipsb', timeout: 2000, read: bareAddress },
  ],
  [
    { name: 'aws', timeout: 3000, read: bareAddress },
    { name: 'cloudflare', timeout: 3000, read: (answer) => new RegExp(`ip=(${ADDRESS.source})`).exec(answer)?.[1] },
  ],
];

/** Milliseconds for which a service that returned nothing is skipped, so that not every login waits for it. */
const BACK_OFF = 300_000;

const skippedUntil = new Map<string, number>();

const fetchIp = async ({ name, timeout, read }: IpService): Promise<string> => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeout);
  try {
    const response = await fetch(settings.ipServices[name] ?? '', { signal: controller.signal });
    return read((await response.text()).trim()) ?? '';
  } catch {
    return '';
  } finally {
    clearTimeout(timer);
  }
};

const fetchFromTier = async (tier: IpService[], now: number): Promise<string> => {
  const known = tier.filter(({ name }) => settings.ipServices[name]);
  const rested = known.filter(({ name }) => now > (skippedUntil.get(name) ?? 0));
  for (const service of getShuffleList(rested.length > 0 ? rested : [...known])) {
    const address = await fetchIp(service);
    if (address) return address;
    skippedUntil.set(service.name, now + BACK_OFF);
    console.warn(`IP服务 ${service.name} 异常，5分钟内跳过`);
  }
  return '';
};

/** The phone's public IPv4 address, which login requests contain; an empty text when no service returns it. */
export const getUserIp = async (): Promise<string> => {
  const now = monotonicNow();
  for (const tier of tiers) {
    const address = await fetchFromTier(tier, now);
    if (address) return address;
  }
  return '';
};
