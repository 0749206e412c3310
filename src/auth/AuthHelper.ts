import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal, ServerError } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { renewUser } from '@/core/renewUser';
import { forgetSession } from '@/core/session/forget';
import { waitForFirebaseReady } from '@/core/session/readiness';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { TokenReader } from '@/core/TokenReader';
import { reportFailure } from '@/core/tracking/reportFailure';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { outsideSignIn } from '@/platform/outsideSignIn';
import { Alerts } from '@/ui/dialogs/Alerts';
import { showNotice } from '@/ui/dialogs/showNotice';
import { findCountry } from './findCountry';
import { handOver, startOver } from './state/handOver';
import { memberFacts } from './state/memberFacts';
import { type Facts, nextView, type SignedOut } from './state/nextView';
import { openChooser, openView, prepareMatchServer, prepareView } from './state/openView';
import { pushFields } from './state/pushFields';
import type { SignInKind } from './state/SignInKind';
import { silenceIfSignedOut, silencePhone } from './state/silencePhone';
import { startSession } from './state/startSession';

/** The longest that a step of the logout may take, so that no silent server keeps a member signed in. */
const PATIENCE_SECONDS = 3;
const KAKAO_ALERT_MS = 1500;

let isLeaving = false;
/** The session of a member who wants their account deleted, and has read no refusal. */
let unwanted: string | undefined;

/** Why a member leaves. */
export interface DeletionReason {
  reason_code?: string;
  reason?: string;
}

/**
 * Carries a member from the start of the app, or from a sign-in, to the first screen, and back out at the logout.
 * Every screen that finishes a step makes its own helper with its own navigator and calls the one operation it needs.
 */
export class AuthHelper {
  constructor(private readonly navigator: Navigator) {}

  /** Ends when the member is on the way to a screen, or is asked whether to try again. */
  determineStartView(country = findCountry()): Promise<void> {
    return this.orAskAgain(async () => {
      startOver();
      const token = await TokenReader.fetchUseToken();
      prepareView(Boolean(token));
      await country;
      if (token) return this.login(token);
      silenceIfSignedOut();
      await this.open('no token');
    });
  }

  /** Signs in with a session token, which also renews the member's record. Ends with the next screen open. */
  async login(token: string): Promise<void> {
    const answer = await signIn(token);
    if (answer instanceof ServerError) {
      silencePhone();
      await this.open('refused');
      return Alerts.failure(answer);
    }
    if (typeof answer === 'string' || 'failure' in answer) {
      await this.open(answer);
      return;
    }
    prepareMatchServer(answer);
    await waitForFirebaseReady();
    await this.authSuccess(answer);
  }

  /** The service refuses what a signed-in member asks for: their session may have ended, such as with the account. */
  async checkSession(): Promise<void> {
    const { authData } = ApiClient.sharedInstance();
    const { token } = authData;
    const answer = token && (await signIn(token));
    if (!(answer instanceof ServerError) || authData.token !== token || isLeaving) return;
    await this.logout();
    // Whoever has deleted their account knows why.
    if (token !== unwanted) Alerts.failure(answer);
  }

  /** Goes on after a sign-in, when the session token has been stored. */
  authSuccess(member: User, loginFrom?: SignInKind): Promise<void> {
    return this.orAskAgain(() =>
      handOver(async () => {
        await startSession(member);
        return this.open(await memberFacts(member, member.needInfo()), loginFrom);
      }),
    );
  }

  /** Goes on after a step before the main screen, when its mark has been stored. */
  determineAuthorized(): Promise<void> {
    return this.orAskAgain(() =>
      handOver(async () => {
        const { user } = session;
        return user ? this.open(await memberFacts(user, false)) : false;
      }),
    );
  }

  /** Offers another try after any failure, so that nobody is stuck at the launch picture. */
  private async orAskAgain(step: () => Promise<void>): Promise<void> {
    try {
      await step();
    } catch (error) {
      reportFailure('AuthHelper', error);
      const again = () => void this.determineStartView();
      Alerts.alert(Strings.somethingWrong, Strings.tryAgainLater, Strings.retry, again);
    }
  }

  /** Answers whether the member has arrived. */
  private async open(facts: Facts, loginFrom?: SignInKind): Promise<boolean> {
    const next = nextView(facts);
    await openView(this.navigator, next, { loginFrom, retry: () => this.determineStartView() });
    return next.view === 'main' || next.view === 'phone';
  }

  googleSignIn = () => outsideSignIn.google(settings);
  appleSignIn = () => outsideSignIn.apple(settings);
  lineSignIn = () => outsideSignIn.line(settings);
  kakaoSignIn = () =>
    outsideSignIn.kakao(settings).catch(() => {
      const tell = () =>
        Alerts.alert(Strings.kakaoLogin_failedToLogin, Strings.kakaoLoginUnavailable);
      setTimeout(tell, KAKAO_ALERT_MS);
      return undefined;
    });

  /** The member is signed out even if a step fails; `done` runs only if none has. */
  async logout(done?: () => void): Promise<void> {
    if (isLeaving) return;
    isLeaving = true;
    startOver();
    const steps: (() => unknown)[] = [
      // Features may still tell the server something, which needs the session token.
      forgetSession,
      () => {
        this.navigator.dismissAllModals();
        return openChooser(this.navigator);
      },
      () => delete ApiClient.sharedInstance().authData.token,
      () => outsideSignIn.leaveGoogle(settings),
    ];
    let failed = false;
    for (const step of steps) {
      const ended = rejectAfter(PATIENCE_SECONDS, (async () => step())());
      await ended.catch(() => {
        failed = true;
      });
    }
    isLeaving = false;
    if (!failed) done?.();
  }

  /** A deleted account is signed out; another one is told why it is still there. */
  async deleteAccount(reason: DeletionReason): Promise<void> {
    const { authData } = ApiClient.sharedInstance();
    const { token } = authData;
    // The session ends with the account, perhaps before the answer is here.
    unwanted = token;
    try {
      const { success } = await ApiClient.sharedInstance().deleteAccount(reason);
      if (!success) throw new ServerError({ message: Strings.deletetFail });
    } catch (error) {
      // It may be deleted, with only the reply lost: then the service no longer knows the session.
      await rejectAfter(PATIENCE_SECONDS, this.checkSession()).catch(() => {});
      if (isLeaving || authData.token !== token) return;
      if (isRefusal(error)) unwanted = undefined;
      else quietly(() => retryUntilAnswered(renewUser));
      showNotice(this.navigator, 'dangerous', reasonOf(error), 3);
      return;
    }
    if (authData.token === token) await this.logout();
  }
}

/** A refusal is an answer like the others. */
async function signIn(token: string): Promise<User | SignedOut | ServerError> {
  try {
    const member = await ApiClient.sharedInstance().login({ token, ...(await pushFields()) });
    if (member === undefined) return 'maintenance';
    return member ?? { failure: '' };
  } catch (error) {
    return isRefusal(error) ? error : { failure: reasonOf(error) };
  }
}
