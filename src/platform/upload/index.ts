import { postForm } from './postForm';
import { PLAIN, type FilePost } from './types';

/** Posts a file with a form, as object storages want it. The file comes last. */
export const postFile = ({ file: { uri, mimeType = PLAIN }, ...target }: FilePost): Promise<void> => {
  const form = new FormData();
  for (const [name, value] of target.fields) form.append(name, value);
  // The toolkit reads the file itself.
  const file = { uri, type: mimeType, name: uri.split('/').at(-1) ?? 'file' };
  form.append('file', file as unknown as Blob);
  return postForm(form, target);
};
