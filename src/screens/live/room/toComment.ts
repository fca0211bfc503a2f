import type { LiveComment as CommentRow } from '@/framework/api/records/live';
import type { LiveComment } from './CommentLog';

export const toComment = ({ user_nick, content, created }: CommentRow): LiveComment => ({
  type: 'normal',
  nick: user_nick,
  text: content,
  created,
});
