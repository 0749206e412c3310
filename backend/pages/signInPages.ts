import { entryOf } from '@/core/entryOf';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { type Provider, providers } from '../world/Accounts';
import { Refusal } from '../world/Refusal';
import { escapeHtml, htmlPage, post, sendToApp } from './htmlPage';

/** The providers with accounts of their own. Signing in by phone has another page. */
const looks: Partial<Record<Provider, { name: string; colour: string }>> = {
  google: { name: 'Google', colour: '#4285f4' },
  apple: { name: 'Apple', colour: '#8e8e93' },
  line: { name: 'LINE', colour: '#18b504' },
  kakao: { name: 'Kakao', colour: '#fbe500' },
  facebook: { name: 'Facebook', colour: '#0866ff' },
};

/** Accounts that everybody has here, so that one press is enough. */
const accounts = [
  { name: 'Mia Chen', email: 'mia@mail.example' },
  { name: 'Noah Park', email: 'noah@mail.example' },
];

const dialCodes: Record<string, string> = { TW: '+886', KR: '+82', JP: '+81' };

const style = (colour: string) => `<style>
  :root { --provider: ${colour}; }
  main { text-align: start; }
  h1, main > p { text-align: center; }
  .account { display: grid; grid-template-columns: 40px 1fr; gap: 0 12px; align-items: center;
    min-height: 64px; border-radius: 16px; background: #1d1b1e; color: inherit; text-align: start; }
  .account b { grid-row: span 2; display: grid; place-items: center; width: 40px; height: 40px;
    border-radius: 50%; background: var(--provider); color: #fff; }
  .account small { color: #b7aea6; }
  form { display: grid; gap: 12px; }
  [hidden] { display: none !important; }
</style>`;

const account = ({ name, email }: (typeof accounts)[number]) =>
  `<button class="account" value="${email}"><b aria-hidden="true">${name[0]}</b>
    <span>${name}</span><small>${email}</small></button>`;

const providerOf = ({ id }: ApiRequest): Provider => {
  const provider = providers.find((name) => name === id);
  if (!provider) throw new Refusal('Nobody signs in this way.');
  return provider;
};

/** The questions of the sign-in providers, each of which the app opens in a window or frame of its own. */
export const signInPages: Record<string, Handler> = {
  'GET /signin/{provider}': (request) => {
    const provider = providerOf(request);
    const { name, colour } = looks[provider] ?? { name: provider, colour: '#f4845f' };
    return htmlPage(
      `Continue with ${name}`,
      `${style(colour)}<p>Orlem will learn your name and your e-mail address.</p>
      ${accounts.map(account).join('')}
      <form><input name="name" type="email" required placeholder="Another account"
        aria-label="Another account"><button>Continue</button></form><p role="status"></p>`,
      `${sendToApp}${post()}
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
    if (!request.text('name')) throw new Refusal('Please say who you are.');
    return { token: request.world.accounts.grant(providerOf(request), request.text('name')) };
  },

  'GET /phone-verification': ({ text }) =>
    htmlPage(
      'Your phone number',
      `${style('#f4845f')}<p>We send you a code to check that it is yours.</p>
      <form id="number"><input name="phone" type="tel" required pattern="[+0-9 ]{6,}" autofocus
        aria-label="Phone number" value="${escapeHtml(entryOf(dialCodes, text('country')) ?? '+')} ">
        <button>Send code</button></form>
      <form id="code" hidden><input name="code" inputmode="numeric" autocomplete="one-time-code"
        required placeholder="6 digits" aria-label="Code">
        <button>Verify</button></form><p role="status"></p>`,
      `${sendToApp}${post()}
      const [number, code] = document.forms;
      const phone = () => number.elements.phone.value.replaceAll(' ', '');
      number.onsubmit = async (event) => {
        event.preventDefault();
        const sent = await post('/phone-verification/code', { phone: phone() });
        if (sent.error) return say(sent.error.message);
        code.hidden = false;
        code.elements.code.focus();
        say('No message is sent here: the code is ' + sent.code + '.');
      };
      code.onsubmit = async (event) => {
        event.preventDefault();
        const fields = { phone: phone(), code: code.elements.code.value };
        const { token, error } = await post('/phone-verification', fields);
        if (error) return say(error.message);
        sendToApp(twiceEncoded({ id_token: token }), location.origin);
      };`,
    ),
  'POST /phone-verification/code': ({ world, addressee }) => ({
    code: world.accounts.sendCode(addressee('phone')),
  }),
  'POST /phone-verification': ({ world, text, input }) => {
    if (!world.accounts.useCode(text('phone'), text('code'), input.from)) {
      throw new Refusal('This is not the code that we sent.');
    }
    return { token: world.accounts.grant('phone', text('phone')) };
  },

  // The link in a mail leads here.
  'GET /password/{sign}': () =>
    htmlPage(
      'Your new password',
      `${style('#f4845f')}<form><input name="password" type="password" required minlength="6"
        maxlength="32" pattern="\\S*" autocomplete="new-password" autofocus aria-label="New password">
        <button>Save</button></form><p role="status"></p>`,
      `${post()}
      const form = document.querySelector('form');
      form.onsubmit = async (event) => {
        event.preventDefault();
        const fields = { password: form.elements.password.value };
        const { error, isLost } = await post(location.pathname, fields);
        form.hidden = !isLost;
        say(error?.message ?? 'It is saved. You can sign in with it now.');
      };`,
    ),
  'POST /password/{sign}': ({ world, id, text }) => {
    const member = text('password') && world.passwordSigns.redeem(id);
    if (!member)
      throw new Refusal(
        'This link was used or has expired. Sign in with your new password, or ask for another link.',
      );
    world.accounts.setPassword(member, text('password'));
  },
};
