import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { aboutSender, supportMail } from '@/core/supportMail';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { EmptyState } from '@/ui/EmptyState';
import { SceneContainer } from '@/ui/SceneContainer';

/** In Chinese, as the support reads it. */
function transferMail(): string {
  const { id, tumoId = '' } = session.user ?? {};
  const account = isIOS ? tumoId : `ol_${id}`;
  return supportMail('[Orlem <-> Kivo] 帳號移轉', [
    `您好，我的 Kivo 帳號為 ${account}，我有直播相關問題：`,
    '',
    '',
    '',
    '-'.repeat(30),
    '',
    Strings.feedbackHint,
    aboutSender(),
  ]);
}

/** Stands where the partner's product does not run. Support can move an account to where it does. */
export const TransferPanel = () => (
  <SceneContainer>
    <EmptyState
      picture="helloKivo"
      title={Strings.homeKivoView_transferTitle}
      text={Strings.homeKivoView_transferDesc}
      action={{
        text: Strings.homeKivoView_transferButton,
        onPress: () => quietly(() => openUrl(transferMail())),
      }}
    />
  </SceneContainer>
);
