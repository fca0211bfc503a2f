import { normalizeUrl } from '../http/normalizeUrl';
import type { Album, OnProgress } from './types';

const TIME_TO_READ = 10_000;

/** The whole answer, piece by piece. */
const readAll = async (answer: Response, onProgress?: OnProgress): Promise<Blob> => {
  if (!onProgress) return answer.blob();
  const { body, headers } = answer;
  const total = Number(headers.get('content-length'));
  const pieces: BlobPart[] = [];
  let received = 0;
  const reader = body?.getReader();
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    pieces.push(piece.value);
    received += piece.value.length;
    if (total) onProgress(Math.min(received / total, 1));
  }
  return new Blob(pieces, { type: headers.get('content-type') ?? '' });
};

const nameOf = (file: string): string => file.split('#')[1] ?? '';

/** The browser reads a download after the click. */
const deleteLater = (file: string): void =>
  void setTimeout(() => URL.revokeObjectURL(file.split('#')[0] ?? file), TIME_TO_READ);

/** The browser has no album: a saved file is one more download. */
export const album = {
  download: async (address, extension, onProgress?) => {
    const answer = await fetch(normalizeUrl(address));
    if (!answer.ok) throw new Error(`${answer.status}`);
    return `${URL.createObjectURL(await readAll(answer, onProgress))}#tavo-${Date.now()}.${extension}`;
  },
  addAndDelete: async (file) => {
    const link = document.createElement('a');
    link.href = file;
    link.download = nameOf(file);
    link.click();
    deleteLater(file);
  },
  deleteLater,
} satisfies Album;
