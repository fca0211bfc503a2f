import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { isSignedIn } from '@/utils/user/isSignedIn';
import { LoginTip } from './LoginTip';

/** Nothing in the cart, or nobody signed in to have one. */
export const EmptyCart = ({ onLogin }: { onLogin: () => void }) => {
  const [isTipClosed, setTipClosed] = useState(false);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      {!isSignedIn() && !isTipClosed && <LoginTip onLogin={onLogin} onClose={() => setTipClosed(true)} />}
      <Placeholder type="daifa" />
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  page: { flex: 1, backgroundColor: Theme.color_background },
  content: { flexGrow: 1 },
});
