/** The parts of the one-field edit screens, for screens that put them together themselves. */
export { InputItem } from './InputItem';
export { SixCharactorInput } from './SixCharactorInput';
export { SubmitButton } from './SubmitButton';
export { VerifyCode } from './VerifyCode';
