/*
 * Serves three dialogues: choosing an account of a sign-in provider, proving a phone number and
 * setting a new password. In each, a GET handler writes a page whose script calls the matching
 * POST handlers. The first two end with a token from accounts.grant, which the page hands to the
 * app through sendToApp. The phone dialogue depends on its order: sendCode, then useCode, and a
 * token only once the code was accepted. The password dialogue yields no token; it redeems the
 * sign in the address and sets the password of the member this returns.
 */
import { entryOf } from '@/core/entryOf';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { accounts, looks } from '../seed/written/signInAccounts';
import { type Provider, providers } from '../world/Accounts';
import { Refusal } from '../world/Refusal';
import { notThere, unreadable, wrongCode } from '../world/refusals';
import { wordsFor } from '../world/words';
import { htmlPage, post, sendToApp, unreached } from './htmlPage';

/**
 * The keys are compared with the country in the address. For other countries the field starts with
 * a bare plus sign, and the script leaves the number as typed, apart from its spaces.
 */
const dialCodes: Record<string, string> = { TW: '+886', KR: '+82', JP: '+81' };

/**
 * The colour reaches the round initials through --provider. The rule for [hidden] needs its
 * !important, because form and .account set a display of their own, which would keep a hidden form
 * in view.
 */
const style = (colour: string) => `<style>
  :root { --provider: ${colour}; }
  main { text-align: start; }
  h1, main > p { text-align: center; }
  .account { display: grid; grid-template-columns: 40px 1fr; gap: 0 12px; align-items: center;
    min-height: 64px; border-radius: 16px; background: #1d1b1e; color: inherit; text-align: start; }
  .account b { grid-row: span 2; display: grid; place-items: center; width: 40px; height: 40px;
    border-radius: 50%; background: var(--provider); color: #fff; }
  .account small { color: #b7aea6; }
  #back { background: var(--fill); }
  form { display: grid; gap: 12px; }
  [hidden] { display: none !important; }
</style>`;

/**
 * The value of the button is the e-mail address, which the script sends as the name. A listed
 * account and a typed address thus take the same way.
 */
const account = ({ name, email }: (typeof accounts)[number]) =>
  `<button class="account" value="${email}"><b aria-hidden="true">${name[0]}</b>
    <span>${name}</span><small>${email}</small></button>`;

/**
 * The three groups belong to the provider, phone and password pages, in this order. The server
 * fills {0} in agree, while the page fills it in sent once the code has arrived.
 */
const words = {
  en: {
    agree: 'Continue with {0}',
    learns: 'Orlem will learn your name and your e-mail address.',
    other: 'Another account',
    onward: 'Continue',

    phoneTitle: 'Your phone number',
    why: 'We send you a code to check that it is yours.',
    phone: 'Phone number',
    send: 'Send code',
    sent: 'No message is sent here: the code is {0}.',
    digits: '6 digits',
    code: 'Code',
    verify: 'Verify',
    change: 'Change the number',

    passwordTitle: 'Your new password',
    password: 'New password',
    save: 'Save',
    saved: 'It is saved. You can sign in with it now.',
  },
  zh: {
    agree: '使用 {0} 繼續',
    learns: 'Orlem 會取得你的名字和電子信箱。',
    other: '其他帳號',
    onward: '繼續',

    phoneTitle: '你的手機號碼',
    why: '我們會傳送驗證碼，確認這是你的號碼。',
    phone: '手機號碼',
    send: '傳送驗證碼',
    sent: '這裡不會真的傳送簡訊，驗證碼是 {0}。',
    digits: '6 位數字',
    code: '驗證碼',
    verify: '驗證',
    change: '更改號碼',

    passwordTitle: '設定新密碼',
    password: '新密碼',
    save: '儲存',
    saved: '密碼已更新，現在可以用新密碼登入了。',
  },
  ko: {
    agree: '{0} 계정으로 계속하기',
    learns: 'Orlem에 이름과 이메일 주소가 전달돼요.',
    other: '다른 계정',
    onward: '계속',

    phoneTitle: '휴대폰 번호 인증',
    why: '본인 번호인지 확인하기 위해 인증번호를 보내드려요.',
    phone: '휴대폰 번호',
    send: '인증번호 받기',
    sent: '여기서는 문자가 발송되지 않아요. 인증번호: {0}',
    digits: '숫자 6자리',
    code: '인증번호',
    verify: '인증하기',
    change: '번호 바꾸기',

    passwordTitle: '새 비밀번호',
    password: '새 비밀번호',
    save: '저장',
    saved: '저장했어요. 이제 새 비밀번호로 로그인할 수 있어요.',
  },
};

/**
 * Gives back the entry of providers and not merely the id, so only a listed name gets into the
 * page's script or to grant. Any other id throws before either happens.
 */
const providerOf = ({ id }: ApiRequest): Provider => {
  const provider = providers.find((name) => name === id);
  if (!provider) throw notThere();
  return provider;
};

/** The questions of the sign-in providers, each of which the app opens in a window or frame of its own. */
export const signInPages: Record<string, Handler> = {
  'GET /signin/{provider}': (request) => {
    const provider = providerOf(request);
    // A provider without an entry in looks appears under its plain id and in the default colour.
    const { name, colour } = looks[provider] ?? { name: provider, colour: '#f4845f' };
    const { agree, learns, other, onward } = wordsFor(request, words);
    // An error leaves the window open with its message, so another account can be tried. The
    // window closes itself only if it has an opener, which a frame does not have.
    return htmlPage(
      agree.replace('{0}', name),
      `${style(colour)}<p>${learns}</p>
      ${accounts.map(account).join('')}
      <form><input name="name" type="email" required placeholder="${other}"
        aria-label="${other}"><button>${onward}</button></form><p role="status"></p>`,
      `${sendToApp}${post(wordsFor(request, unreached))}
      const agree = async (name) => {
        const { token, error } = await post(location.pathname, { name });
        if (error) return say(error.message);
        // The token signs in, so only the app's own page may read it.
        sendToApp(JSON.stringify({ provider: '${provider}', token }), location.origin);
        if (window.opener) window.close();
      };
      for (const button of document.querySelectorAll('.account'))
        button.onclick = () => agree(button.value);
      document.querySelector('form').onsubmit = (event) => {
        event.preventDefault();
        agree(event.target.elements.name.value);
      };`,
    );
  },
  'POST /signin/{provider}': (request) => {
    // This comes before grant, so an empty name never gets a token.
    if (!request.text('name')) throw unreadable();
    return { token: request.world.accounts.grant(providerOf(request), request.text('name')) };
  },

  // It asks for the number, and then for the code.
  'GET /phone-verification': (request) => {
    const said = wordsFor(request, words);
    const dialCode = entryOf(dialCodes, request.text('country')) ?? '';
    // With +886, both "+886 0912 345" and "0912 345" become "+886912345": spaces go first, then
    // the dial code if it is there, then the leading 0. A number with another country's code stays
    // as typed. The number form is hidden while the code is asked for, so both requests send the
    // same number. Going back shows that form again, and sending it asks for a new code.
    return htmlPage(
      said.phoneTitle,
      `${style('#f4845f')}<p id="why">${said.why}</p>
      <form id="number"><input name="phone" type="tel" required pattern="[+0-9 ]{6,}" autofocus
        autocomplete="tel" aria-label="${said.phone}" value="${dialCode || '+'} ">
        <button>${said.send}</button></form>
      <form id="code" hidden><input name="code" inputmode="numeric" autocomplete="one-time-code"
        required placeholder="${said.digits}" aria-label="${said.code}">
        <button>${said.verify}</button>
        <button type="button" id="back">${said.change}</button></form><p role="status"></p>`,
      `${sendToApp}${post(wordsFor(request, unreached))}
      const [number, code] = document.forms;
      const why = document.querySelector('#why');
      const dialCode = '${dialCode}';
      // Many write the 0 with which their number begins at home, after the code or in its place.
      const phone = () => {
        const typed = number.elements.phone.value.replaceAll(' ', '');
        const own = typed.startsWith(dialCode) ? typed.slice(dialCode.length) : typed;
        return dialCode && own.startsWith('0') ? dialCode + own.slice(1) : typed;
      };
      const show = (form) => {
        for (const one of [number, code]) one.hidden = one !== form;
        form.querySelector('input').focus();
      };
      number.onsubmit = async (event) => {
        event.preventDefault();
        const sent = await post('/phone-verification/code', { phone: phone() });
        if (sent.error) return say(sent.error.message);
        why.textContent = number.elements.phone.value;
        code.elements.code.value = '';
        show(code);
        say(${JSON.stringify(said.sent)}.replace('{0}', sent.code));
      };
      document.querySelector('#back').onclick = () => {
        why.textContent = ${JSON.stringify(said.why)};
        say('');
        show(number);
      };
      code.onsubmit = async (event) => {
        event.preventDefault();
        const fields = { phone: phone(), code: code.elements.code.value };
        const { token, error } = await post('/phone-verification', fields);
        if (error) return say(error.message);
        sendToApp(twiceEncoded({ id_token: token }), location.origin);
      };`,
    );
  },
  'POST /phone-verification/code': ({ world, addressee }) => ({
    code: world.accounts.sendCode(addressee('phone')),
  }),
  'POST /phone-verification': ({ world, text, guesser }) => {
    // The code is checked together with the number it belongs to, and this has to happen before
    // grant, since the token stands for that number.
    if (!world.accounts.useCode(text('phone'), text('code'), guesser)) {
      throw wrongCode();
    }
    // The number takes the place that the name has with the other providers.
    return { token: world.accounts.grant('phone', text('phone')) };
  },

  // The link in a mail leads here.
  'GET /password/{sign}': (request) => {
    const { passwordTitle, password, save, saved } = wordsFor(request, words);
    // The backslash is doubled because the template string uses one up, which leaves \S* for the
    // browser: no white space. The form stays only when the answer was lost, so that the same
    // password can be sent again. Any other answer hides it, a refusal included.
    return htmlPage(
      passwordTitle,
      `${style('#f4845f')}<form><input name="password" type="password" required minlength="6"
        maxlength="32" pattern="\\S*" autocomplete="new-password" autofocus aria-label="${password}">
        <button>${save}</button></form><p role="status"></p>`,
      `${post(wordsFor(request, unreached))}
      const form = document.querySelector('form');
      form.onsubmit = async (event) => {
        event.preventDefault();
        const fields = { password: form.elements.password.value };
        const { error, isLost } = await post(location.pathname, fields);
        form.hidden = !isLost;
        say(error?.message ?? ${JSON.stringify(saved)});
      };`,
    );
  },
  'POST /password/{sign}': ({ world, id, text }) => {
    // The order matters: an empty password ends the expression before redeem is called. It is then
    // refused with the same words as a sign for which redeem finds no member.
    const member = text('password') && world.passwordSigns.redeem(id);
    if (!member)
      throw new Refusal({
        en: 'This link was used or has expired. Sign in with your new password, or ask for another link.',
        zh: '這個連結已使用過或已過期。請用新密碼登入，或重新申請連結。',
        ko: '이미 사용했거나 만료된 링크예요. 새 비밀번호로 로그인하거나 링크를 다시 요청해 주세요.',
      });
    // Nothing is returned, so the page finds no error in the answer and shows the words in saved.
    world.accounts.setPassword(member, text('password'));
  },
};
