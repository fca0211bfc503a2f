import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import EnterpriseCertificationBasicScreen from './EnterpriseCertificationBasicScreen';
import EnterpriseCertificationIdCardScreen from './EnterpriseCertificationIdCardScreen';
import PersonalCertificationIdCardScreen from './PersonalCertificationIdCardScreen';
import type { EnterpriseDetails } from '../routes';
import type { uploadSheet } from './photos';

const sandbox = startSandbox();
const camera = vi.hoisted(() => ({ photo: '' }));

vi.mock('./photos', async (original) => ({
  ...(await original<object>()),
  uploadSheet: (onStored: Parameters<typeof uploadSheet>[0]) => {
    const { photo } = camera;
    void onStored({ path: photo, objectKey: photo, domain: '', filename: photo, suffix: '.jpg', dataUri: 'data:,' });
  },
}));

it.each([
  [PersonalCertificationIdCardScreen, ['身份证反面', '身份证正面'], ['身份证正面', '身份证反面']],
  [
    EnterpriseCertificationIdCardScreen,
    ['手持身份证照片', '身份证反面', '营业执照', '身份证正面'],
    ['身份证正面', '身份证反面', '手持身份证照片', '营业执照'],
  ],
])('submits each photo as what it shows, in whatever order they are taken (%#)', async (Form, taken, submitted) => {
  signInAs(sandbox, 'buyer-full');
  const checked: string[] = [];
  sandbox.answer(apiMap.identityauth.checkIdCard, ({ image }) => {
    checked.push(`front: ${image}`);
    return { success: true, is_fake: false, idcard: '330106199408015672', name: '林晓雯' };
  });
  sandbox.answer(apiMap.identityauth.checkIdCardReverse, ({ image }) => {
    checked.push(`back: ${image}`);
    return { success: true, is_fake: false, is_effective: true };
  });
  const open = vi.spyOn(Navigator, 'to').mockReturnValue();
  render(<Form />);
  for (const name of taken) {
    camera.photo = name;
    fireEvent.click(screen.getByRole('button', { name: `拍摄${name}` }));
    await screen.findByRole('button', { name: `重拍${name}` });
  }
  const files = submitted.map((fileName, index) => expect.objectContaining({ type: index + 1, fileName }) as object);
  await waitFor(() => {
    fireEvent.click(screen.getByText('下一步'));
    expect(open).toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ files }));
  });
  expect(checked).toEqual(['back: 身份证反面', 'front: 身份证正面']);
});

it('still has an enterprise’s name for who goes back to read its number off the licence', () => {
  const keepDetails = vi.fn<(details: EnterpriseDetails) => void>();
  const open = (details?: EnterpriseDetails) => {
    const params = { files: [], details, keepDetails };
    return render(<EnterpriseCertificationBasicScreen route={{ key: '', name: '', params }} />);
  };
  const { unmount } = open();
  fireEvent.change(screen.getByLabelText('企业名称'), { target: { value: '锦丽时装' } });
  unmount();
  open(keepDetails.mock.lastCall?.[0]);
  expect(screen.getByDisplayValue('锦丽时装')).toBeTruthy();
});

it('deletes a photo from the storage that was refused', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.identityauth.checkIdCard, () => ({ success: false }) as never);
  render(<PersonalCertificationIdCardScreen />);
  camera.photo = 'blurred';
  fireEvent.click(screen.getByRole('button', { name: '拍摄身份证正面' }));
  const deleted = () => sandbox.requests.filter(({ method }) => method === 'DELETE').map(({ url }) => url.pathname);
  await waitFor(() => expect(deleted()).toEqual([expect.stringMatching(/\/blurred$/)]));
});
