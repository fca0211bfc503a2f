import { postForm } from './postForm';
import type { FormPost } from './types';

/** Posts a picture with a form, as object storages want it. The file comes last. */
export const postPicture = (post: FormPost): Promise<void> => {
  const form = new FormData();
  for (const [name, value] of post.fields) form.append(name, value);
  // The toolkit reads the file itself.
  const file = { uri: post.picture.uri, type: 'application/octet-stream', name: 'image.jpg' };
  form.append('file', file as unknown as Blob);
  return postForm(form, post);
};
