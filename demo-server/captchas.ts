import { randomInt, randomUUID } from 'node:crypto';

import { refuse } from './router';
import { textOf } from './values';

const wrong = {
  'zh-CN': '验证码错误或已失效，请重新输入',
  'zh-TW': '驗證碼錯誤或已失效，請重新輸入',
  'en-US': 'The captcha is wrong or no longer valid. Please try the new one.',
  'id-ID': 'Captcha salah atau sudah tidak berlaku. Silakan coba yang baru.',
  'ja-JP': '認証コードが正しくないか、無効になっています。新しいコードを入力してください。',
  'de-DE': 'Das Captcha ist falsch oder nicht mehr gültig. Bitte das neue eingeben.',
};

/** One text element per digit, so that a browser test reads the picture as a person does. */
function drawCaptcha(digits: string): string {
  const texts = [...digits].map((digit, index) => {
    const x = 12 + index * 25;
    const turn = (index % 2 ? 1 : -1) * randomInt(4, 14);
    return `<text x="${x}" y="31" font-size="27" font-weight="bold" fill="#1e3a5f" transform="rotate(${turn} ${x + 8} 21)">${digit}</text>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="112" height="42" viewBox="0 0 112 42"><rect width="112" height="42" fill="#f1f5f9"/><path d="M0 ${randomInt(8, 34)}Q56 ${randomInt(0, 42)} 112 ${randomInt(8, 34)}" fill="none" stroke="#94a3b8"/>${texts.join('')}</svg>`;
}

const captchas = new Map<string, string>();

export function newCaptcha() {
  const id = randomUUID();
  const digits = String(randomInt(1000, 10000));
  captchas.set(id, digits);
  return { id, img: `data:image/svg+xml;base64,${Buffer.from(drawCaptcha(digits)).toString('base64')}` };
}

/** Refuses a wrong answer. Right or wrong, each captcha serves one call. */
export function checkCaptcha({ captchaId, verifyCode }: Record<string, unknown>): void {
  const id = textOf(captchaId);
  const digits = captchas.get(id);
  captchas.delete(id);
  if (!digits || digits !== textOf(verifyCode)) refuse(wrong);
}
