export { isHotTopic } from '@/components/topic/isHotTopic';
