import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';

/** `isNamedByPage`: the row has the title of the page. */
const policies = [
  { key: 'privacy_policy', name: '隐私政策', isNamedByPage: false },
  { key: 'privacy_personal', name: '个人信息清单', isNamedByPage: true },
  { key: 'privacy_sdk', name: 'SDK共享清单', isNamedByPage: false },
] as const;

/** The documents that the platform gives a link to. */
export const PolicyRows = () => {
  const links = useStored(STATEKEYS.COMMON_URL) ?? {};
  return policies.map(({ key, name, isNamedByPage }) => {
    const { url, title = '' } = links[key] ?? {};
    if (!url) return null;
    return (
      <SettingListItem
        key={key}
        title={(isNamedByPage && title) || name}
        arrow="horizontal"
        onPress={() => Navigator.to('ROUTES_COMMON_WEBVIEW', { title: title || name, url })}
      />
    );
  });
};
