/** Why the app needs a permission, by a word in its name. */
const explanations = [
  [
    'storage',
    '“Tavo货源app”需要申请相册、媒体内容和文件读写权限，用于识别服务（如：图搜、扫码、下载商品图片/视频、分享商品/店铺、实名认证）',
  ],
  ['camera', '“Tavo货源app”需要申请相机权限，用于识物服务(如：以图搜款、扫码、实名认证)'],
  ['photo', '分享图片或视频需要获取相册访问权限'],
  ['location', '定位需要获取位置访问权限'],
  ['contacts', '打开或读取通讯录需要获取通讯录访问权限'],
] as const;

export const explanationOf = (permission: string): string =>
  explanations.find(([word]) => permission.toLowerCase().includes(word))?.[1] ?? '';

export interface SettingsText {
  title: string;
  content: string;
}

export const defaultSettingsText: SettingsText = {
  title: '您已拒绝授予该权限',
  content: '如果您想重新授予该权限，请到 我的-设置 页设置',
};

const location = { title: '定位失败', content: '请前往设置->Tavo货源>位置 开启Tavo货源对位置的访问权限' };

const settingsTexts: Partial<Record<string, SettingsText>> = {
  'ios.camera': { title: '打开相机失败', content: '请前往设置->Tavo货源>相机 开启Tavo货源对相机的访问权限' },
  'ios.contacts': { title: '打开通讯录失败', content: '请前往设置->Tavo货源>通讯录 开启Tavo货源对通讯录的访问权限' },
  'ios.location_always': location,
  'ios.location_when_in_use': location,
  'ios.photo_library': { title: '打开相册失败', content: '请前往设置->Tavo货源>照片 开启Tavo货源对照片的访问权限' },
  'android.camera': { title: '打开相机失败', content: '点击 去设置 开启Tavo货源对相机的访问权限' },
  'android.read_contacts': { title: '读取通讯录失败', content: '点击 去设置 开启Tavo货源对通讯录的访问权限' },
  'android.read_external_storage': { title: '读取相册失败', content: '点击 去设置 开启Tavo货源对相册的读取权限' },
  'android.write_external_storage': { title: '保存相册失败', content: '点击 去设置 开启Tavo货源对相册的保存权限' },
};

/**
 * The text for a blocked permission, which only the system's settings can change: "ios.permission.CAMERA" has the key
 * "ios.camera".
 */
export const settingsTextOf = (permission: string): SettingsText =>
  settingsTexts[permission.toLowerCase().replace('permission.', '')] ?? defaultSettingsText;
