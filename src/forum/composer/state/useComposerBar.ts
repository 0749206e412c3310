import { useEffect, useEffectEvent } from 'react';
import { getTheme } from '@/core/Theme';
import { useBackAndroid } from '@/core/useBackAndroid';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import type { Composer } from './useComposer';

const { olBlue, text } = getTheme();

/** The back and next buttons in the bar above both pages. Back is missing while the post is being sent. */
export function useComposerBar(
  { page, stage, draft, picture, isNew, goOn, goBack }: Composer,
  navigator: Navigator,
): void {
  const disabled = stage !== undefined;
  // The picture must have been checked first.
  const waits = disabled || picture.isBusy;
  // Grey without text; a press still explains why.
  const isLit = page === 'tags' || draft.title.trim() !== '';
  const action = useEffectEvent(goBack);
  useEffect(() => {
    const { createNewVoicePost, editVoicePost, ForumCreateView_addTagTitle } = Strings;
    const isContent = page === 'content';
    const title = isNew ? createNewVoicePost : editVoicePost;
    const next = isContent ? Strings.uploadAvatarView_next : Strings.post;
    navigator.setTitle(isContent ? title : ForumCreateView_addTagTitle);
    navigator.setButtons({
      leftButtons: [
        isContent
          ? { id: 'cancel', title: Strings.cancel, disabled }
          : { id: 'back', component: 'button.BackButton', passProps: { action: () => action() } },
      ],
      rightButtons: [
        { id: 'next', title: next, buttonColor: isLit ? olBlue : text.quiet, disabled: waits },
      ],
    });
  }, [page, disabled, waits, isLit, isNew, navigator]);
  useEffect(() => navigator.setStyle({ disabledBackGesture: true }), [navigator]);
  useScreenEvent(navigator, (event) => {
    if (event.type !== 'buttonPress') return;
    if (event.id === 'next') goOn();
    else goBack();
  });
  useBackAndroid(goBack);
}
