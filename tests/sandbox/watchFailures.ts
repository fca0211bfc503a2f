import { beforeEach, vi, type Mock } from 'vitest';
import { Toast } from '@/components/overlay/Toast';

/** The failures that the user is told about in each test of the file. */
export const watchFailures = (): Mock<typeof Toast.fail> => {
  const fail = vi.fn<typeof Toast.fail>();
  beforeEach(() => {
    fail.mockReset();
    vi.spyOn(Toast, 'fail').mockImplementation(fail);
  });
  return fail;
};
