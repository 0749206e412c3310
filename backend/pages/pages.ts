import type { ApiRequest, Handler } from '../http/ApiRequest';
import { type Provider, providers } from '../world/Accounts';
import { Refusal } from '../world/Refusal';
import { escapeHtml, htmlPage, sendToApp } from './htmlPage';

const providerOf = ({ id }: ApiRequest): Provider => {
  const provider = providers.find((name) => name === id);
  if (!provider) throw new Refusal('Nobody signs in this way.');
  return provider;
};

/** The messages that event pages send to the app; the first word of each is its button. */
const eventMessages = `{
  Survey: twiceEncoded({ form: { type: 'submit_form', data: [{ value: 'Yes' }] } }),
  Petition: 'school_petition',
  School: 'school_match/Riverside University',
  Share: twiceEncoded({ action: 'event_share_link', url: location.href, isReactNativeWebView: true }),
  Schedule: 'show_event_schedule',
  'Live room': twiceEncoded({ isOrlemLiveCampaign: true, id: 109 }),
}`;

const maintenance = (title: string, text: string) => () => htmlPage(title, `<p>${text}</p>`);

/** The pages that the app shows in its browser, and those of the world outside. */
export const pages: Record<string, Handler> = {
  'GET /Web/system_maintenance/503_en.html': maintenance(
    'We are tidying up',
    'Orlem is closed for a short while. Please come back in a few minutes.',
  ),
  'GET /Web/system_maintenance/503_tw.html': maintenance(
    '系統維護中',
    'Orlem 正在整理，請過幾分鐘再回來。',
  ),

  'GET /event/{name}': ({ id }) =>
    htmlPage(
      id === 'survey' ? 'How was it?' : 'An event',
      '<p>Each button sends one message to the app.</p>',
      `${sendToApp}
      for (const [name, text] of Object.entries(${eventMessages})) {
        const button = document.createElement('button');
        button.textContent = name;
        // Nothing in these messages is secret, and the page may stand on another host than the app.
        button.onclick = () => sendToApp(text, '*');
        document.querySelector('main').append(button);
      }`,
    ),
  'GET /Web/event/schedule/index.html': () =>
    htmlPage('What is on', '<p>Every evening: bedtime stories, songs on request, late radio.</p>'),

  // A sign-in provider's question, which the app opens in a window of its own.
  'GET /signin/{provider}': (request) => {
    const provider = providerOf(request);
    const name = provider === 'phone' ? 'Your phone number' : 'Your e-mail address';
    const title = `Continue with ${provider[0]?.toUpperCase()}${provider.slice(1)}`;
    return htmlPage(
      title,
      `<p>Orlem asks who you are. No password is needed here.</p>
      <form><input name="name" required autofocus placeholder="${name}" aria-label="${name}"
        type="${provider === 'phone' ? 'tel' : 'email'}"><br><br><button>Agree</button></form>`,
      `${sendToApp}
      document.querySelector('form').onsubmit = async (event) => {
        event.preventDefault();
        const reply = await fetch(location.pathname, {
          method: 'POST',
          headers: { 'content-type': 'application/json' },
          body: JSON.stringify({ name: event.target.elements.name.value }),
        });
        const { token } = await reply.json();
        // The token signs in, so only the app's own page may read it.
        sendToApp(${
          provider === 'phone'
            ? 'twiceEncoded({ id_token: token })'
            : `JSON.stringify({ provider: '${provider}', token })`
        }, location.origin);
        if (window.opener) window.close();
      };`,
    );
  },
  'POST /signin/{provider}': (request) => {
    if (!request.text('name')) throw new Refusal('Please say who you are.');
    return { token: request.world.accounts.grant(providerOf(request), request.text('name')) };
  },

  // A shared link outside the app opens the app with it.
  'GET /applinks/{code}': ({ world, id }) => {
    const address = `/?link=${encodeURIComponent(world.files.address(`/applinks/${id}`))}`;
    return htmlPage(
      'Orlem',
      `<p>Opening the app …</p><a href="${escapeHtml(address)}">Open it now</a>`,
      `location.replace(${JSON.stringify(address)});`,
    );
  },
  'GET /store/ios': () => htmlPage('App Store', '<p>Here the store would show Orlem.</p>'),
  'GET /fanpage': () => htmlPage('Orlem’s page', '<p>Here our page would be.</p>'),
};
