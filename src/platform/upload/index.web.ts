import { postForm } from './postForm';
import type { FilePost, FormPost, FormTarget } from './types';

const post = (target: FormTarget, file: Blob): Promise<void> => {
  const form = new FormData();
  for (const [name, value] of target.fields) form.append(name, value);
  form.append('file', file, 'file');
  return postForm(form, target);
};

export const postFile = async ({ file: { uri, mimeType }, ...target }: FilePost): Promise<void> => {
  const body = await (await fetch(uri)).arrayBuffer();
  return post(target, new Blob([body], { type: mimeType }));
};

export const postPicture = ({ picture, ...target }: FormPost): Promise<void> => {
  const bytes = Uint8Array.from(atob(picture.base64), (letter) => letter.charCodeAt(0));
  return post(target, new Blob([bytes], { type: 'application/octet-stream' }));
};
