/*
 * Runs the profile editor: holds the draft and decides when the screen may save or close. A save
 * sends an unsent voice first, compares the draft with the saved profile, renames the member if
 * needed, sends the changes and closes. Going back asks first when something would be lost. Both
 * paths read the draft through `draft.get()` when they run, not from the last render.
 */
import { EventBus } from '@/core/EventBus';
import { TooFewCans } from '@/core/payOnce';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useFreshUser } from '@/core/useFreshUser';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { askToDiscard, useUnsaved } from '@/ui/unsaved';
import { acceptedPictures, changesIn } from './changes';
import { dropRefusedPictures, rename, saveProfile } from './saveProfile';
import { useProfileDraft } from './useProfileDraft';

/** The two ways to leave the editor: saving the changes, or discarding them. */
export function useEditor({
  navigator,
  user,
  type,
  refresh,
  hasToUpdatePictures,
}: ScreenProps<'views.StarEditView'>) {
  useFreshUser();
  const draft = useProfileDraft(user, navigator);
  const { isBusy, once } = useOneAtATime();
  const isUploading = draft.progress !== undefined;

  // Wraps a way out so that `dropRefusedPictures` runs just before it. It returns a function, so
  // the draft is read at the moment of leaving.
  const leaving = (go: () => void) => () => {
    if (hasToUpdatePictures) dropRefusedPictures(draft.get().before);
    go();
  };
  const leave = leaving(navigator.close);

  /** Refused changes stay in the editor. */
  async function saveChanges() {
    if (!(await draft.sendVoice())) return;
    // Read after the upload, so that `profile` holds the voice that the upload put into the draft.
    const { before, profile } = draft.get();
    const changes = changesIn(before, profile);
    if (!changes) {
      leave();
      return askForRating();
    }
    const { name = '' } = profile;
    const isRenamed = Boolean(session.user?.enableNewChangeNickname) && name !== before.name;
    // Spaces alone count as empty: a name of two spaces becomes '' and is refused.
    if (name.replaceAll(' ', '') === '')
      return Alerts.alert(Strings.somethingWrong, Strings.nameEmptyError);
    try {
      if (isRenamed) await rename(name);
      // Runs after the rename, so a rename that throws leaves the rest unsent. `changes` is spread
      // last and wins where both set a field.
      const saved = await saveProfile({
        ...(hasToUpdatePictures && acceptedPictures(profile)),
        ...changes,
      });
      if (type === 'fromStarlist') changeUser({ professional: true });
      else refresh?.(saved);
      navigator.close();
    } catch (error) {
      if (error instanceof TooFewCans)
        return Alerts.alert(Strings.campaignView_foolsFailDesc, Strings.userInfo_spendCansNow);
      Alerts.failure(error);
    }
    askForRating();
  }

  function save() {
    if (isUploading)
      return Alerts.alert(Strings.starEditView_uploading, Strings.starEditView_cannotSave);
    void once(saveChanges);
  }

  function isChanged() {
    const { before, profile } = draft.get();
    // Compares contents, because each edit builds a new profile object. Lea renamed to Mia and
    // back to Lea is no change.
    return isUploading || JSON.stringify(before) !== JSON.stringify(profile);
  }
  useUnsaved(isChanged, (go) => askToDiscard(leaving(go)));
  const back = () => (isChanged() ? askToDiscard(leave) : leave());

  return { draft, isSaving: isBusy, save, back };
}

const askForRating = () => EventBus.emit('ActivityEnded', 'finish_editprofile');
