import { useSyncExternalStore } from 'react';
import { CancellableWait } from '@/components/overlay/CancellableWait';

/** The progress of an upload, as a store that a component can subscribe to. */
export const createProgress = () => {
  let part = 0;
  let onChange: () => void = () => undefined;
  return {
    update: (next: number): void => {
      part = next;
      onChange();
    },
    get: (): number => Math.round(part * 100),
    subscribe: (listener: () => void) => {
      onChange = listener;
      return () => (onChange = () => undefined);
    },
  };
};

interface Props {
  progress: ReturnType<typeof createProgress>;
  onCancel: () => void;
}

/** What the upload toast says: a video can take minutes. */
export const UploadProgress = ({ progress, onCancel }: Props) => {
  const percent = useSyncExternalStore(progress.subscribe, progress.get);
  return <CancellableWait words={percent > 0 ? `上传中 ${percent}%` : '上传中'} onCancel={onCancel} />;
};
