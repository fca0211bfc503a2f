import * as Theme from '@/components/theme/Theme';

const { text_weight_medium, color_base_ } = Theme;

/** Above the keyboard of a small phone there must be room for the button, too. */
const isLow = Theme.SCREEN_HEIGHT < 700;

/** Shared by the login screens and the account help. */
export const loginStyles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  formWrap: {
    flexGrow: 1,
    width: '100%',
    alignItems: 'flex-start',
    paddingHorizontal: Theme.halfIfEnlarged(32),
    paddingBottom: 24,
  },
  title: {
    marginTop: isLow ? 12 : 28,
    marginBottom: isLow ? 12 : 36,
    fontSize: 28,
    lineHeight: 36,
    fontWeight: text_weight_medium,
    color: Theme.color_theme_darker,
  },
  /** A heading that has to fit one line in spite of its length. */
  longTitle: { fontSize: 20, lineHeight: 30 },
  /** The typed phone or account name. */
  value: { fontWeight: text_weight_medium, letterSpacing: 0.5 },
  nextField: { width: '100%', marginTop: 16 },
  tips: { marginTop: 8, fontSize: 14, lineHeight: 20, color: Theme.color_secondary },
  passWordLogin: { fontSize: 16, lineHeight: 22, fontWeight: text_weight_medium, color: color_base_ },
  privacyWrap: { marginTop: 24 },
  submit: { marginTop: 12 },
  linkWrap: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  link: { height: 44, marginTop: 8, justifyContent: 'center' },
  centredLink: { alignSelf: 'center', paddingHorizontal: 16 },
  boldText: { fontWeight: text_weight_medium },
});
