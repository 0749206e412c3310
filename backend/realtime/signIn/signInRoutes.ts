import type { World } from '../../world/World';
import type { HttpRoutes } from '../httpRoutes';
import type { IdTokens } from './IdTokens';

/** Sign-in to the realtime database as its client library asks for it. The custom token is the session's. */
export function signInRoutes({ members }: World, tokens: IdTokens): HttpRoutes {
  const grant = (token: unknown) => {
    const member = members.withToken(token);
    return member && { member, idToken: tokens.issue(member.id), refreshToken: member.token };
  };
  const refusal = (message: string) => ({ status: 400, reply: { error: { code: 400, message } } });
  const expiresIn = String(tokens.lifetime);

  return {
    'POST /identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken': ({ body }) => {
      const granted = grant(body.token);
      if (!granted) return refusal('INVALID_CUSTOM_TOKEN');
      const { idToken, refreshToken } = granted;
      return { reply: { idToken, refreshToken, expiresIn } };
    },
    'POST /identitytoolkit.googleapis.com/v1/accounts:lookup': ({ body }) => {
      const localId = tokens.read(String(body.idToken));
      return localId ? { reply: { users: [{ localId }] } } : refusal('INVALID_ID_TOKEN');
    },
    'POST /securetoken.googleapis.com/v1/token': ({ body }) => {
      const granted = grant(body.refresh_token);
      if (!granted) return refusal('TOKEN_EXPIRED');
      const { member, idToken, refreshToken } = granted;
      return {
        reply: {
          id_token: idToken,
          access_token: idToken,
          refresh_token: refreshToken,
          expires_in: expiresIn,
          user_id: String(member.id),
        },
      };
    },
  };
}
