/** The code that proves a phone. */
export const smsCode = '123456';

/** What the phones have got. No SMS leaves this machine: it stands in the terminal. */
export const sentMessages: { phone: string; text: string }[] = [];

export function sendSms(phone: string, text: string): void {
  sentMessages.push({ phone, text });
  console.log(`SMS to ${phone}: ${text}`);
}
