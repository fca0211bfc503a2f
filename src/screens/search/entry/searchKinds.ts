/** What can be searched, in the order of the tabs. */
export const searchKinds = [
  { type: 'goods', name: '宝贝', placeholder: '请输入宝贝关键字或货号' },
  { type: 'shop', name: '档口', placeholder: '请输入档口名、档口号或旺旺号' },
  { type: 'factory', name: '工厂', placeholder: '输入关键词搜索' },
] as const;

export type SearchKind = (typeof searchKinds)[number]['type'];

export const placeholderOf = (kind: SearchKind): string =>
  searchKinds.find(({ type }) => type === kind)?.placeholder ?? '';
