/*
 * Offers the ways of sharing the cat's result in an action sheet and carries out the chosen one.
 * The card, its picture and the guard against doing two things at once come from `useResultCard`;
 * this hook adds the texts, the forum post with picture and voice, and the report of the pressed
 * button.
 */
import { CHINESE } from '@/core/session/regions';
import { settings } from '@/core/settings';
import { OrlemCatDivinationBtn } from '@/core/tracking/ButtonNames';
import { openComposer } from '@/forum/openComposer';
import { Strings } from '@/i18n/Strings';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { cats } from '../content/cats';
import { useResultCard } from './useResultCard';

const { praise, invitation, tags, shareTitle, refused } = cats;

interface CatSharing {
  voice?: Voice;
  /** The member's voice must not be heard over what opens now. */
  silence: () => void;
  report: (button: string) => void;
  navigator: Navigator;
}

/** The ways on which the cat can be shown to others. */
export function useCatSharing({ voice, silence, report, navigator }: CatSharing) {
  const result = useResultCard({
    refused,
    title: shareTitle,
    message: `${praise}\n${invitation}👉${settings.CAT_TEST_URL} `,
  });
  const { ClickShareForum, ClickShareInstagramStory, ClickShareOthers } = OrlemCatDivinationBtn;

  // Label, button name and action stay together in one entry, so the index from the sheet fits
  // even when the Instagram way is left out.
  const ways = [
    {
      text: Strings.shareToOLForum,
      button: ClickShareForum,
      go: () =>
        result.withPicture((file) =>
          openComposer(navigator, {
            language: CHINESE,
            beginning: {
              title: `${praise}\n${invitation}!`,
              tag_names: tags,
              picture: file,
              voice,
            },
            onPublished() {},
          }),
        ),
    },
    ...(result.tellStory
      ? [{ text: Strings.shareToIgStory, button: ClickShareInstagramStory, go: result.tellStory }]
      : []),
    { text: Strings.shareToOtherForum, button: ClickShareOthers, go: result.share },
  ];

  // The order matters: `share` below replaces the one spread from `result`, which lives on as the
  // last of the ways.
  return {
    ...result,
    share: () =>
      ActionSheet.show(
        { title: cats.share, items: ways.map(({ text }) => text) },
        (index) => {
          const way = ways[index];
          // An index without a way ends here, with nothing reported and the voice left playing.
          if (!way) return;
          report(way.button);
          // The voice is stopped before the way opens anything.
          silence();
          way.go();
        },
        navigator,
      ),
  };
}
