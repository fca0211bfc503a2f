export { SITE_ALL } from '@/components/site/SITE_ALL';
