import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CommonHeader } from '../../../components/page/CommonHeader';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import * as Theme from '../../../components/theme/Theme';
import { WebPage } from '../../../platform/webview';
import { Navigator } from '../../navigation/Navigator';

interface Props {
  title: string;
  url: string;
  onBack: () => void;
}

const BACK = 'privacyDocument';

/** One of the two documents, over everything else. */
export const PrivacyContentWebView = ({ title, url, onBack }: Props) => {
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    Navigator.addBackHandler(BACK, onBack);
    return () => Navigator.deleteBackHandler(BACK);
  }, [onBack]);

  return (
    <View style={styles.page}>
      <CommonHeader title={title} untransparent stopNavigateBack onBackPress={onBack} />
      <View style={styles.content}>
        <WebPage url={url} title={title} onSettled={() => setIsLoading(false)} />
        {isLoading && <LoadingScreen type="screen" style={styles.cover} />}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  page: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background },
  content: { flex: 1 },
  cover: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background },
});
