import type { Story } from '@/components/stories/Story';

type Group = { name: string; load: () => Promise<{ stories: Story[] }> };

/** One page of the catalogue each. */
export const groups: readonly Group[] = [
  { name: '基础', load: () => import('@/components/stories/foundations') },
  { name: '页面', load: () => import('@/components/stories/page') },
  { name: '浮层', load: () => import('@/components/stories/overlay') },
  { name: '表单', load: () => import('@/components/stories/forms') },
  { name: '列表', load: () => import('@/components/stories/lists') },
  { name: '标签页', load: () => import('@/components/stories/tabs') },
  { name: '图片', load: () => import('@/components/stories/images') },
  { name: '提示', load: () => import('@/components/stories/indicators') },
  { name: '站点', load: () => import('@/components/stories/sites') },
  { name: '档口', load: () => import('@/components/stories/shop') },
  { name: '视频', load: () => import('@/components/stories/media') },
  { name: '商品', load: () => import('@/parts/goods/stories') },
  { name: '规格', load: () => import('@/parts/goods/sku/stories') },
];
