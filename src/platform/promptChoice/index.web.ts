import type { PromptChoice } from './types';

const BOX =
  'width:280px;padding:20px 16px;border:0;border-radius:12px;font:16px/1.5 sans-serif;color:#24272e;text-align:center';
const BUTTON =
  'display:block;width:100%;min-height:44px;margin-top:8px;border:0;border-radius:8px;background:#f4f5f7;font:inherit';

export const promptChoice = ((question, answers) =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = BOX;
    dialog.append(question);
    const close = (answer?: number) => (): void => {
      dialog.remove();
      resolve(answer);
    };
    const add = (text: string, onClick: () => void): void => {
      const button = document.createElement('button');
      button.style.cssText = BUTTON;
      button.textContent = text;
      button.addEventListener('click', onClick);
      dialog.append(button);
    };
    answers.forEach((answer, index) => add(answer, close(index)));
    add('取消', close());
    dialog.addEventListener('cancel', close());
    document.body.append(dialog);
    dialog.showModal();
  })) satisfies PromptChoice;
