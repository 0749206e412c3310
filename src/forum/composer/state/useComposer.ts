import { useEffect, useState } from 'react';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { MINUTE } from '@/core/time/units';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { AudioManager } from '@/media/AudioManager';
import { useRecordBar } from '@/media/recorder/useRecordBar';
import { WaveScenario } from '@/media/WaveScenario';
import { LONGEST_POST } from '@/models/lengths';
import { onAppState } from '@/platform/appState';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { useUnsaved } from '@/ui/unsaved';
import { openLinkDialog } from '../../detail/PostLinkList';
import { leavePost } from '../leftPosts';
import { createPublisher } from './createPublisher';
import { CLIP_FILE, type Draft } from './Draft';
import { usePicture } from './usePicture';
import { usePublishing } from './usePublishing';
import { useTags } from './useTags';

const LONGEST_CLIP = 5 * MINUTE;

/** Members read the forum's rules before their first post. */
async function showRulesOnce(navigator: Navigator) {
  const { user } = session;
  if (!(await user?.shouldForumCreateHint())) return;
  user?.hasShowForumCreateHint();
  (await catalog()).forumCreateHintDialog(navigator);
}

/** The post that is being written, and everything that can be done with it. */
export function useComposer({
  publisher: begun,
  success,
  navigator,
}: ScreenProps<'create.ForumlistCreate'>) {
  const [publisher] = useState(() => begun ?? createPublisher());
  const { post, language, draft: store } = publisher;
  const draft = store.use();
  // An upload or the recorder may change it between two renders.
  const change = (fields: Partial<Draft>) => store.set({ ...store.get(), ...fields });
  const [page, setPage] = useState<'content' | 'tags'>('content');
  const { stage, send, goAfterwards, discard } = usePublishing({ publisher, success, navigator });

  const clip = useRecordBar({
    file: CLIP_FILE,
    voice: draft.voice,
    longest: LONGEST_CLIP,
    onRecordFinished: (voice) => change({ voice }),
    navigator,
  });
  const links = { links: draft.links, change: (links: Draft['links']) => change({ links }) };
  const picture = usePicture({
    draft,
    change,
    language,
    addLink: draft.isSexual ? () => openLinkDialog({ ...links, navigator }) : undefined,
    navigator,
  });
  const tags = useTags({
    chosen: draft.tag_names,
    change: (tag_names) => change({ tag_names }),
    language,
    navigator,
  });

  useEffect(() => {
    EventBus.emit('pauseWave', WaveScenario.Pause);
    void showRulesOnce(navigator);
    return () => EventBus.emit('pauseWave', WaveScenario.Continue);
  }, [navigator]);

  // Out of view no timer runs on an Android phone, and the system may end the app.
  useEffect(() => {
    const away = onAppState((state) => state !== 'active' && quietly(publisher.keep));
    return () => {
      away.remove();
      leavePost(publisher);
    };
  }, [publisher]);

  /** Waits for the recorder, so that a recording that still runs is sent, too. */
  async function publish() {
    const { isRecording } = clip;
    await clip.finished();
    const now = store.get();
    if (!isRecording || now.voice) send();
  }

  function askToLeave(go: () => void) {
    AudioManager.sharedInstance().endAudio();
    const leave = () => {
      discard();
      go();
    };
    new DialogBuilder(navigator, {
      title: Strings.dismissPostCreate,
      message: Strings.dismissPostCreateHint,
      cancelable: true,
      actions: [
        { text: Strings.dismissPost, tone: 'danger', onPress: leave },
        { text: Strings.continuesPost },
      ],
    }).show();
  }
  // The screen can't be left while the post is being sent.
  useUnsaved(() => true, stage ? goAfterwards : askToLeave);

  return {
    draft,
    change,
    page,
    stage,
    clip,
    picture,
    tags,
    /** Only a new post has a kind and links to choose: they can't be changed later. */
    isNew: !post,
    setSexual: (isSexual: boolean) => change({ isSexual, ...(!isSexual && { links: [] }) }),

    /** Goes to the tags, and from there publishes. */
    goOn(): void {
      if (page === 'tags') {
        if (tags.add()) void publish();
      } else if (draft.title.length > LONGEST_POST) {
        Alerts.alert(Strings.formatString(Strings.postTooLong, commafy(LONGEST_POST)));
      } else if (draft.title.trim()) {
        AudioManager.sharedInstance().endAudio();
        clip.stop();
        setPage('tags');
      } else Alerts.alert(Strings.titleMissing);
    },

    goBack(): void {
      if (stage) return;
      if (page === 'tags') setPage('content');
      else askToLeave(navigator.close);
    },
  };
}

export type Composer = ReturnType<typeof useComposer>;
