/*
 * Answers the three HTTP calls by which the client library turns a custom token into an id token,
 * asks whose id token it holds, and renews it. The custom token is handed back as the refresh
 * token, so a renewal finds the member by the same withToken lookup as the first sign-in. No state
 * is kept here: members and tokens come from the world.
 */
import type { Handler } from '../../http/ApiRequest';
import { Content } from '../../http/Content';
import type { World } from '../../world/World';

/** The client library knows a refusal by the status. */
const refusal = (message: string) =>
  new Content(JSON.stringify({ error: { code: 400, message } }), 'application/json', 400);

/** Sign-in to the realtime database as its client library asks for it. The custom token is the session's. */
export function signInRoutes({ members, idTokens: tokens }: World): Record<string, Handler> {
  // The protocol carries the lifetime as text, so the number is turned into a string once for both
  // answers.
  const expiresIn = String(tokens.lifetime);
  return {
    'POST /identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken': ({ text }) => {
      const member = members.withToken(text('token'));
      if (!member) return refusal('INVALID_CUSTOM_TOKEN');
      return { idToken: tokens.issue(member.id), refreshToken: text('token'), expiresIn };
    },
    'POST /identitytoolkit.googleapis.com/v1/accounts:lookup': ({ text }) => {
      const localId = tokens.read(text('idToken'));
      return localId ? { users: [{ localId }] } : refusal('INVALID_ID_TOKEN');
    },
    'POST /securetoken.googleapis.com/v1/token': ({ text }) => {
      const member = members.withToken(text('refresh_token'));
      if (!member) return refusal('TOKEN_EXPIRED');
      const idToken = tokens.issue(member.id);
      // One token fills both fields, and the names are in snake case here, unlike in the sign-in
      // answer.
      return {
        id_token: idToken,
        access_token: idToken,
        refresh_token: text('refresh_token'),
        expires_in: expiresIn,
        user_id: String(member.id),
      };
    },
  };
}
