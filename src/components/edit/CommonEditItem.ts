/** The parts of the one-field edit screens, for screens that combine them in another way. */
export { InputItem } from './InputItem';
export { SixCharactorInput } from './SixCharactorInput';
export { SubmitButton } from './SubmitButton';
export { VerifyCode } from './VerifyCode';
