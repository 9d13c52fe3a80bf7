/*
 * Serves the page on which a person is chosen for a social sign-in. The server fills in one button
 * per person of the requested provider; the script in the page then turns a click into an auth
 * event whose URL carries the person's id, and hands it over by channel in a pop-up or by session
 * storage before a redirect.
 */
import type { Call } from '../http/call.ts';
import { escapeHtml, htmlPage } from '../http/html.ts';
import { socialPeople } from '../world/socialPeople.ts';

/** The BroadcastChannel (pop-up) or sessionStorage key (redirect) by which the consent page reports to `localScripts.ts`. */
export const socialChannel = 'social-sign-in';

/** Runs on the consent page: reports the chosen person to the application. */
const report = `
const query = new URLSearchParams(location.search);
const type = query.get('authType');
const back = new URL(query.get('redirectUrl') || '/', location.href);
function answer(person) {
  const popup = type.endsWith('ViaPopup');
  if (!person && popup) return close();
  const url = new URL('/emulator/auth/handler', location.href);
  if (person) url.search = new URLSearchParams({ person, providerId: query.get('providerId') });
  const event = {
    type,
    eventId: query.get('eventId'),
    sessionId: 'local',
    urlResponse: person ? url.href : null,
    postBody: null,
    tenantId: null,
    error: person ? null : { code: 'auth/user-cancelled', message: 'Cancelled.' },
  };
  if (popup) {
    new BroadcastChannel('${socialChannel}').postMessage(event);
    return setTimeout(close, 50);
  }
  sessionStorage.setItem('${socialChannel}', JSON.stringify(event));
  location.replace(back.origin === location.origin ? back.href : '/');
}
for (const button of document.querySelectorAll('button')) button.onclick = () => answer(button.value);
`;

/** Stands in for the consent screen of Twitter or Apple. */
export function consentPage(call: Call) {
  const providerId = call.url.searchParams.get('providerId');
  // Everything but `apple.com` gets the Twitter wording, also a missing provider.
  const provider = providerId === 'apple.com' ? 'Apple' : 'Twitter';
  // The button's value is the id that the script reports; a person without an e-mail address shows
  // the id as the small text instead.
  const buttons = socialPeople
    .filter((person) => person.providerId === providerId)
    .map(
      ({ id, label, email }) => `<button value="${id}">${escapeHtml(label)}<small>${escapeHtml(email ?? id)}</small></button>`,
    );
  // The script comes after the buttons because it looks them up as soon as it runs. Cancel has an
  // empty value, which the script takes for no person.
  call.sendHtml(
    htmlPage(
      `${provider} (demo)`,
      `<h1>Continue with ${provider}</h1>
<p>This page stands in for ${provider} on this machine. Choose who you are.</p>
${buttons.join('\n')}
<button value="">Cancel</button>
<script>${report}</script>`,
      'en',
    ),
  );
}
