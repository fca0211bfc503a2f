/*
 * Shows one of two views, chosen by `content`: a card with the news for 'info', and a black panel
 * with a progress bar for the other values. The card's confirm button passes the update to
 * `openUpdatePage` and closes the dialog. The controller's callbacks write `content` and
 * `percent`, and `content` in turn decides which retry button the panel has and whether the dialog
 * closes by itself.
 */
import { useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import logo_mark from '../vosk-img/logo_mark.png';
import { openUpdatePage } from './openUpdatePage';
import { pointsOf } from './pointsOf';
import type { UpdateInfo } from './shouldUpdate';
import { UpdateController } from './UpdateController';

type ContentType = 'info' | 'progress' | 'downloadError' | 'downloadSuccess' | 'installError' | 'invalid';

interface Props {
  info: UpdateInfo;
  showCancelBtn?: boolean;
  /**
   * A forced update leaves this out, so the dialog stays open after its button is pressed.
   */
  onClose?: () => void;
}

/**
 * A state without an entry, such as 'progress', has no buttons in the panel.
 */
const retryTexts: Partial<Record<ContentType, string>> = {
  downloadError: '重新下载',
  invalid: '重新下载',
  downloadSuccess: '立即安装',
  installError: '重新安装',
};

/** Milliseconds, enough to read that the installer has started. */
const CLOSE_AFTER_SUCCESS = 4000;

/** Shows what is new in a version, and a button to update. */
export const UpdateDialog = ({ info, showCancelBtn = true, onClose }: Props) => {
  const [content, setContent] = useState<ContentType>('info');
  const [percent, setPercent] = useState(0);
  // The initialiser runs once, so one controller lasts as long as the dialog and keeps its file
  // path and download flag between renders. It also keeps the `info` and `onClose` of the first
  // render.
  const [controller] = useState(
    () =>
      new UpdateController(
        { ...info, appName: 'rizozur' },
        {
          onClose,
          // Each report also sets the state, so the first one after a retry replaces the error and
          // removes the buttons.
          onDownloadProgress: (progress) => {
            setPercent(progress);
            setContent('progress');
          },
          onDownloadError: () => setContent('downloadError'),
          onApkInvalid: () => setContent('invalid'),
          onApkInstallError: () => setContent('installError'),
          onSuccess: () => setContent('downloadSuccess'),
        },
      ),
  );
  // Closes the dialog some time after the installer was started. A new `onClose` function starts
  // the wait afresh.
  useEffect(() => {
    if (content !== 'downloadSuccess') return undefined;
    const timer = setTimeout(() => onClose?.(), CLOSE_AFTER_SUCCESS);
    // Stops the timer when the dialog disappears or the state changes, for instance to
    // 'installError', so it can't close a dialog that has something new to say.
    return () => clearTimeout(timer);
  }, [content, onClose]);

  /** Opens the phone's own store or update page. */
  const handOver = (): void => {
    // The dialog closes without waiting for the page to open.
    void openUpdatePage(info);
    onClose?.();
  };

  // The texts use `||`, so an empty title or button text gets the default too. Without the cancel
  // button, the other one fills the whole row.
  if (content === 'info') {
    return (
      <View style={styles.card}>
        <Image source={logo_mark} style={styles.icon} />
        <Text style={styles.title}>{info.title || '发现新版本'}</Text>
        <View style={styles.points}>
          {pointsOf(info.desc).map((point, index) => (
            <Text key={point} style={styles.point}>{`${index + 1}. ${point}`}</Text>
          ))}
        </View>
        <View style={styles.buttons}>
          {showCancelBtn && (
            <PressArea style={[styles.button, styles.beforeOther]} onPress={onClose}>
              <Text style={styles.cancel}>{info.cancel_message || '暂不更新'}</Text>
            </PressArea>
          )}
          <PressArea style={styles.button} onPress={handOver}>
            <Text style={styles.confirm}>{info.confirm_message || '立即更新'}</Text>
          </PressArea>
        </View>
      </View>
    );
  }

  // In these two states the file has been downloaded and has passed its check, so the retry only
  // repeats the installation. After 'downloadError' or 'invalid', `doUpdate` starts again with the
  // download.
  const isInstalling = content === 'downloadSuccess' || content === 'installError';
  // A stored height of 0 counts as unknown, and the panel takes `SCREEN_HEIGHT` instead.
  return (
    <View style={[styles.panel, { height: Store.get(STATEKEYS.GLOBAL_SCREEN_FULL_HEIGHT) || Theme.SCREEN_HEIGHT }]}>
      <Image source={logo_mark} style={styles.icon} />
      <View style={styles.track}>
        <View style={[styles.progress, { width: `${percent}%` }]} />
      </View>
      <Text style={styles.percent}>{`${percent}%`}</Text>
      {retryTexts[content] && (
        <View style={styles.panelButtons}>
          <PressArea style={styles.outlined} onPress={onClose}>
            <Text style={styles.percent}>取消更新</Text>
          </PressArea>
          <PressArea
            style={styles.outlined}
            onPress={() => void (isInstalling ? controller.installApk() : controller.doUpdate())}
          >
            <Text style={styles.percent}>{retryTexts[content]}</Text>
          </PressArea>
        </View>
      )}
    </View>
  );
};

/**
 * `maxWidth` matters only on narrow screens: at a width of 290 the card is 270 wide instead of
 * 280. The track clips the square ends of the progress bar to its own round ones.
 */
const styles = Theme.createStyle({
  card: {
    width: 280,
    maxWidth: Theme.WIDEST_DIALOG,
    alignItems: 'center',
    paddingTop: 24,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  icon: { width: 64, height: 64 },
  title: { ...Theme.commonStyles.top_view_title_bold, marginTop: 12 },
  points: { alignSelf: 'stretch', minHeight: 80, paddingHorizontal: 24, paddingVertical: 12 },
  point: { ...Theme.commonStyles.info_text, lineHeight: 22 },
  buttons: { ...Theme.borderStyle.border_shallow_top, flexDirection: 'row', alignSelf: 'stretch' },
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  beforeOther: Theme.borderStyle.border_shallow_right,
  cancel: Theme.commonStyles.font_button_text,
  confirm: { ...Theme.commonStyles.font_button_text, color: Theme.color_system_btn },
  panel: { width: Theme.SCREEN_WIDTH, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  track: {
    width: '70%',
    height: 6,
    marginTop: 32,
    borderRadius: 3,
    backgroundColor: Theme.color_base,
    overflow: 'hidden',
  },
  progress: { height: 6, backgroundColor: Theme.color_theme },
  percent: { ...Theme.commonStyles.white_text, marginVertical: 8 },
  panelButtons: { flexDirection: 'row', gap: 16, marginTop: 24 },
  outlined: { paddingHorizontal: 20, borderRadius: 20, borderWidth: 1, borderColor: Theme.color_background },
});
