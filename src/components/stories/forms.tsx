/*
 * Supplies the catalogue's form stories: titles with render functions for buttons, inputs, tags,
 * steppers and choices. Samples that react to the user are small components which hold the state
 * themselves, pass it down as props and get changes back through a handler; the rest are drawn
 * straight from the list. A story's render is a plain function, so hooks belong in such a
 * component and not in render itself. The submit and resend handlers given here do nothing.
 */
import { useState } from 'react';
import { Text, View, type TextInputProps } from 'react-native';
import { InputItem } from '../edit/InputItem';
import { SixCharactorInput } from '../edit/SixCharactorInput';
import { SubmitButton } from '../edit/SubmitButton';
import { VerifyCode } from '../edit/VerifyCode';
import { Label } from '../badge/Label';
import { Button } from '../form/Button';
import { CheckBox } from '../form/CheckBox';
import { Chip } from '../form/Chip';
import { FormInput } from '../form/FormInput';
import { PlusMinusExtra, type PlusMinusExtraProps } from '../form/PlusMinusExtra';
import { Radio, RadioItem } from '../form/Radio';
import { SelectBlock } from '../form/SelectBlock';
import { SelectItem } from '../form/SelectItem';
import { Tag } from '../form/Tag';
import { TextInput } from '../form/TextInput';
import { TwinButtons } from '../form/TwinButtons';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';
import { GLYPHS } from '../icon/GLYPHS';

const red = { borderColor: Theme.color_theme };
const redText = { color: Theme.color_theme };

const Buttons = () => {
  // Counts presses of the two enabled buttons together, which shows that both handlers fire.
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <View style={styles.row}>
      <Button onPress={press}>联系代发</Button>
      <Button onPress={press} style={red} childrenStyle={redText}>
        付款
      </Button>
      <Button isDisable>申请退货</Button>
      <Text style={Theme.commonStyles.font_brief}>按了 {presses} 次</Text>
    </View>
  );
};

const Pills = () => {
  const press = () => undefined;
  // Shared by all three pairs, so they differ only in the left button, the colour and the size.
  const cart = { name: '加入进货车', onPress: press };
  return (
    <View style={styles.column}>
      <TwinButtons leftColor="ink" left={{ name: '一键上传', onPress: press }} right={cart} />
      <TwinButtons leftColor="wine" size="sheet" left={{ name: '立即购买', onPress: press }} right={cart} />
      <TwinButtons
        leftColor="wine"
        size="sheet"
        left={{ name: '预售不可下单', onPress: press, disabled: true }}
        right={cart}
      />
    </View>
  );
};

/**
 * The count prop is just the starting value, 3 if absent; after mounting, the state decides and a
 * changed prop has no effect.
 */
const Stepper = ({ count: first = 3, ...props }: PlusMinusExtraProps) => {
  const [count, setCount] = useState(first);
  // The spread comes first, so the local count and setters win over any passed in props. All three
  // handlers store the number they receive, so PlusMinusExtra has to report the new count, not a
  // difference.
  return <PlusMinusExtra {...props} count={count} onPlus={setCount} onMinus={setCount} onChangeCount={setCount} />;
};

const CheckBoxes = () => {
  // One flag drives the first two boxes, and the numbered box flips it as well: pressing any of
  // these three changes the first two together. The disabled box stays checked.
  const [isChecked, setChecked] = useState(true);
  const flip = () => setChecked(!isChecked);
  return (
    <View style={styles.row}>
      <CheckBox checked={isChecked} label="全选" onChange={flip} />
      <CheckBox checked={isChecked} showAnySelected aria-label="部分选择" onChange={flip} />
      <CheckBox checked disabled aria-label="不可选" />
      <CheckBox number={2} aria-label="第2张" onChange={flip} />
    </View>
  );
};

/**
 * Titles double as React keys and as the mark of the chosen tile, so they must be distinct.
 */
const colours = ['焦糖色', '雾蓝', '米白', '酒红', '燕麦色', '黑色', '卡其', '军绿', '藏青', '浅灰', '奶咖', '杏色'];

const Colours = ({ type }: { type?: string }) => {
  // Must be one of the titles above for a tile to start out active.
  const [chosen, setChosen] = useState('雾蓝');
  const tiles = colours.map((title) => (
    <SelectItem key={title} type={type} title={title} active={title === chosen} onPress={() => setChosen(title)} />
  ));
  return <SelectBlock title="颜色" list={tiles} switchs minNum={6} hideSwitchButtonWhileLgtNine style={styles.wide} />;
};

const Chips = () => {
  // Exactly one name is chosen at a time, and pressing the chosen chip again keeps it. The third
  // name is long on purpose of layout: it shows how a chip copes with more text than fits a short
  // pill.
  const [chosen, setChosen] = useState('羊毛大衣');
  return (
    <View style={styles.row}>
      {['羊毛大衣', '牛仔裤', '麻花毛衣慵懒风宽松外穿秋冬新款加厚高领针织打底衫'].map((name) => (
        <Chip key={name} name={name} isChosen={name === chosen} onPress={() => setChosen(name)} />
      ))}
    </View>
  );
};

const Fields = () => {
  const [amount, setAmount] = useState('100.00');
  // Shared by the phone field, the code field's mobile prop and the submit button, so an edit in
  // the first reaches the other two.
  const [phone, setPhone] = useState('13800135672');
  // Rebuilt on each render to carry the current number; a constant outside the component would
  // freeze the value.
  const phoneField: TextInputProps = {
    placeholder: '请输入手机号',
    value: phone,
    onChangeText: setPhone,
    keyboardType: 'number-pad',
    maxLength: 11,
  };
  // The preset number has 11 characters, so the submit button starts out allowed; deleting one
  // character or clearing the field makes its allow prop false.
  return (
    <View style={styles.column}>
      <TextInput
        clearButtonMode="while-editing"
        keyboardType="decimal-pad"
        placeholder="提现金额"
        value={amount}
        onChangeText={setAmount}
        style={styles.field}
      />
      <FormInput leftIcon={GLYPHS.place} placeholder="收货地址" extra={GLYPHS.right} />
      <InputItem InputConfig={phoneField} onClearValue={() => setPhone('')} />
      <InputItem type="password" InputConfig={{ placeholder: '请输入登录密码' }} />
      <InputItem InputConfig={{ placeholder: '请输入验证码' }} verifyCodeProps={{ type: 'button', mobile: phone }} />
      <SubmitButton text="获取验证码" allow={phone.length === 11} onSubmit={() => undefined} />
    </View>
  );
};

export const stories: Story[] = [
  // First, because it focuses itself, and the page scrolls there.
  {
    title: '验证码',
    // The resend handler resolves at once, so VerifyCode sees a successful request although
    // nothing is sent.
    render: () => (
      <View style={styles.column}>
        <SixCharactorInput />
        <VerifyCode autoStart onResend={() => Promise.resolve()} />
      </View>
    ),
  },
  { title: '双按钮', render: () => <Pills /> },
  { title: '小按钮', render: () => <Buttons /> },
  {
    title: '标签',
    render: () => (
      <View style={styles.row}>
        <Tag type="primary">已质检</Tag>
        <Tag type="warning">备货中</Tag>
        <Tag type="danger" bold>
          缺货
        </Tag>
        <Tag>已发货</Tag>
        <Tag noBorder>无边框</Tag>
        <Tag noPadding>无边距</Tag>
      </View>
    ),
  },
  {
    title: '标记',
    render: () => (
      <View style={styles.row}>
        <Label kind="remark">现货立减</Label>
        <Label>推荐</Label>
        <Label kind="postageFree">包邮</Label>
        <Label kind="preSale">预售</Label>
        <Label kind="offer">下单减 5 元</Label>
        <Label kind="passing">临时</Label>
        <Label kind="trade">包工包料</Label>
        <Label color={Theme.getChannelColor('淘宝')}>淘宝</Label>
      </View>
    ),
  },
  { title: '圆角选项', render: () => <Chips /> },
  {
    title: '计数',
    // The first stepper starts at the default 3 within 0 to 20. The second starts at 1, its own
    // minimum, which shows the lower limit at once.
    render: () => (
      <View style={styles.row}>
        <Stepper size="big" minCount={0} maxCount={20} />
        <Stepper minCount={1} count={1} />
        <Stepper disabled size="big" />
      </View>
    ),
  },
  { title: '勾选', render: () => <CheckBoxes /> },
  {
    title: '单选',
    // The default matches the text of the second item; the items carry no other value to match it
    // with.
    render: () => (
      <Radio defaultChecked="M">
        <RadioItem text="S" />
        <RadioItem text="M" />
        <RadioItem text="均码" />
        <RadioItem text="XL" disabled />
      </Radio>
    ),
  },
  { title: '选项块', render: () => <Colours /> },
  { title: '选项块（深色）', render: () => <Colours type="deep" /> },
  { title: '输入', render: () => <Fields /> },
];

const styles = Theme.createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  column: { gap: 16 },
  // As wide as the screen, ignoring the catalogue's margins.
  wide: { width: 'auto', marginHorizontal: -16 },
  field: {
    height: 40,
    paddingHorizontal: 12,
    borderRadius: Theme.radius_md,
    fontSize: 16,
    backgroundColor: Theme.color_background_gray,
  },
});
