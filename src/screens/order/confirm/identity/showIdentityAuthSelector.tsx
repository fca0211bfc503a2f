import { openSheet } from '@/components/overlay/openSheet';
import { IdentityAuthSheet } from './IdentityAuthSheet';
import { showAuthResultModal } from './showAuthResultModal';

/** Wholesale is for traders: asks which kind of seller the buyer is. True once that is declared. */
export const showIdentityAuthSelector = async (): Promise<boolean> => {
  const isDeclared = await openSheet<true>(
    { modalKey: 'identity_selector_modal_key', label: '店主身份认证信息' },
    (close) => <IdentityAuthSheet onClose={() => close()} onDeclared={() => close(true)} />,
  );
  if (!isDeclared) return false;
  await showAuthResultModal();
  return true;
};
