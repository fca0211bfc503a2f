import type { VideoExtendInfo } from '@/framework/api/records/post';
import type { DraftPicture, PictureUploads } from '@/parts/pictures/PictureUploads';
import type { PostForm, PostSubject } from './PostSubject';

/** An unfinished post. */
export interface PostDraft {
  /** Only what was typed: the goods' price and title may have changed by then. */
  typed: Partial<PostForm>;
  pictures: readonly DraftPicture[];
  videos: readonly VideoExtendInfo[];
  chosen: { image: readonly string[]; video: readonly string[] };
  /** A video was being chosen or uploaded. */
  isVideoUploading?: boolean;
  /** A send whose result isn't known yet. */
  attempt?: string;
}

export const emptyDraft: PostDraft = { typed: {}, pictures: [], videos: [], chosen: { image: [], video: [] } };

type EditorContent = Omit<PostDraft, 'typed' | 'pictures'> & {
  form: PostForm;
  uploads: Pick<PictureUploads, 'list' | 'draftPictures'>;
};

/** Undefined while the post is unchanged. */
export const toDraft = (
  subject: PostSubject,
  { form, uploads, chosen, ...others }: EditorContent,
): PostDraft | undefined => {
  const isTyped = ([name, value]: [string, unknown]): boolean => value !== subject.form[name as keyof PostForm];
  const typed: Partial<PostForm> = Object.fromEntries(Object.entries(form).filter(isTyped));
  const pictures = uploads.draftPictures;
  const storedUris = new Map(uploads.list.map(({ uri }, index) => [uri, pictures[index]?.uri]));
  const image = chosen.image.map((one) => storedUris.get(one) ?? one);
  const { videos, isVideoUploading, attempt } = others;
  const isUntouched =
    Object.keys(typed).length + pictures.length + videos.length === 0 &&
    image.join() === subject.chosen.join() &&
    chosen.video.join() === (subject.chosenVideo ?? '');
  if (isUntouched && !isVideoUploading && !attempt) return undefined;
  return { typed, pictures, chosen: { ...chosen, image }, ...others };
};

/** The message shown when a draft is restored. */
export const wordsFor = ({ isVideoUploading, attempt }: PostDraft): string => {
  if (isVideoUploading) return '已恢复上次的内容，视频没有上传完，请重新选择';
  return attempt ? '已恢复上次的内容，如果已经发布过，再次发布不会重复' : '已恢复上次未发布的内容';
};

/** The chosen pictures that still are there. */
export const availableSelection = ({ chosen, pictures }: PostDraft, subject: PostSubject): string[] => {
  const available = new Set([...pictures.map(({ uri }) => uri), ...subject.pictures, ...subject.desc]);
  return chosen.image.filter((one) => available.has(one));
};
