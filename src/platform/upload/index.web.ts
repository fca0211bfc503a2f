import { postForm } from './postForm';
import type { FormPost } from './types';

export const postPicture = (post: FormPost): Promise<void> => {
  const form = new FormData();
  for (const [name, value] of post.fields) form.append(name, value);
  const bytes = Uint8Array.from(atob(post.picture.base64), (letter) => letter.charCodeAt(0));
  form.append('file', new Blob([bytes], { type: 'application/octet-stream' }), 'image.jpg');
  return postForm(form, post);
};
