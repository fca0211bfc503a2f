import EmailBindupVerify from './EmailBindupVerify';

/** The code that was sent to the e-mail which takes the place of the old one. */
export default class EmailUpdateVerify extends EmailBindupVerify {
  protected override readonly doneText = '修改成功';
  override errorInfo = '修改失败';
  override configs = this.configsFor('修改密保邮箱');
}
