import assert from 'node:assert/strict';
import { sentMessages } from '../demo-server/sms';
import { journey, until } from './browser';

journey('a new company applies, hands in more, opens its account and signs in', { locale: 'zh-CN' }, async (visit) => {
  const { page, say, button, field } = visit;
  const phone = '13800138000';
  const company = '青禾生鲜有限公司';
  const step = async (action: string) => button(`auth.registration.actions.${action}`).click();
  const type = (name: string, text: string) => field(`auth.registration.fields.${name}`).fill(text);

  const upload = async (...kinds: string[]) => {
    for (const kind of kinds) {
      const label = say(`auth.registration.upload.${kind}`);
      await visit.choosePicture(
        page.getByRole('button', { name: say('auth.registration.upload.action', { label }) }),
        `${label}.png`,
      );
      await page.getByRole('button', { name: say('auth.registration.upload.done', { label }) }).waitFor();
    }
  };
  const agree = async () => {
    for (const box of await page.getByRole('checkbox').all()) await box.click();
  };
  const review = async (status: string) => {
    const shown = page.getByText(say(`auth.registration.status.${status}`), { exact: true }).first();
    for (let second = 0; second < 20 && !(await shown.isVisible()); second++) {
      await page.waitForTimeout(1000);
      await step('refreshStatus');
    }
    await shown.waitFor();
  };

  await visit.open();
  await button('auth.actions.register').click();
  await type('phone', phone);
  await type('captcha', await visit.readCaptcha());
  await step('getCode');
  await visit.answer(say('auth.registration.alerts.codeSentMessage'), 'common.ok');
  await type('smsCode', /\d{6}/.exec(sentMessages.at(-1)?.text ?? '')?.[0] ?? '');
  await step('verifyContinue');

  await type('companyName', company);
  await type('creditCode', '91310000ma1k35j9x7');
  await type('businessAddress', '上海市浦东新区港城路 12 号');
  await type('legalName', '沈青禾');
  const draft = "localStorage['zentrova.erp.staff.registration.v1']";
  const before = await page.evaluate(draft);
  await type('legalIdNumber', '31010119800101123x');
  await upload('businessLicense');
  // What was typed is still there after a reload; the pictures aren't.
  await until(async () => (await page.evaluate(draft)) !== before);
  await page.reload();
  assert.equal(await field('auth.registration.fields.legalIdNumber').inputValue(), '31010119800101123X');
  await upload('legalIdFront', 'legalIdBack');
  await step('reviewMaterials');
  await visit.answer(say('auth.registration.upload.businessLicense'), 'common.ok');
  await upload('businessLicense');
  await step('reviewMaterials');
  await agree();
  await step('submitApplication');

  await review('needsSupplement');
  await step('supplementMaterials');
  await upload('businessLicense', 'legalIdFront', 'legalIdBack');
  await step('reviewMaterials');
  await agree();
  await step('submitSupplement');
  await review('activated');

  const [link = ''] = /https?:\S+/.exec(sentMessages.at(-1)?.text ?? '') ?? [];
  await page.goto(link);
  await field('auth.activation.passwordLabel').fill('qinghe2027');
  await field('auth.activation.confirmPasswordLabel').fill('qinghe2027');
  await button('auth.activation.submit').click();
  await button('auth.activation.goToLogin').click();
  await page.getByRole('heading', { name: company }).waitFor();
  await visit.signIn(phone, 'qinghe2027', await field('auth.fields.tenantCode').inputValue());
  await visit.openMe();
  await page.getByText(company).filter({ visible: true }).waitFor();
});
