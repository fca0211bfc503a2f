import { postForm } from './postForm';
import { PLAIN, type FilePost } from './types';

export const postFile = async ({ file: { uri, mimeType = PLAIN }, ...target }: FilePost): Promise<void> => {
  const body = await (await fetch(uri)).arrayBuffer();
  const form = new FormData();
  for (const [name, value] of target.fields) form.append(name, value);
  form.append('file', new Blob([body], { type: mimeType }), 'file');
  return postForm(form, target);
};
