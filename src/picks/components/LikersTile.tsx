/*
 * Draws the first tile of the match record: a liker's face, or a heart where no row is loaded,
 * with the count in its corner. The face comes from the shared likers list, the number from a
 * count of its own.
 */
import { useEffect } from 'react';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { faceOf } from '@/ui/faceOf';
import { likers, useLikersCount } from '../state/lists';
import { hasStarPremium, offerStarPremium } from '../state/visit';
import { FACE, Sign, Tile } from './Tile';

const BLUR = 10;

/** How many like the member. With the membership one sees who they are. */
export function LikersTile({ navigator }: { navigator: Navigator }) {
  // hasStarPremium() is a plain call, so blur follows the membership only when this tile renders
  // again.
  useUser();
  const { rows } = likers.use();
  const count = useLikersCount();
  useEffect(() => void likers.start(), []);
  const name = Strings.topPicksView_whoLikesMe;
  // Prefers a liker with a picture, then takes the first row; an empty list leaves it undefined.
  const face = rows.find(({ profilePicture }) => profilePicture) ?? rows[0];

  async function open() {
    // The membership is asked first, so its holders reach the list even at a count of 0.
    if (hasStarPremium()) navigator.push({ screen: 'views.WhoLikesMeView', title: name });
    else if (count > 0) offerStarPremium(navigator);
    else {
      const { dialogTemplates_topPicksNoLikeTitle: title } = Strings;
      (await catalog()).TopPicksNoLikeDialog(navigator, title);
    }
  }
  return (
    <Tile isMain name={name} count={count} onPress={() => void open()}>
      {face ? (
        <Avatar
          size={FACE}
          source={faceOf(face)}
          ring={getTheme().olPink}
          blur={hasStarPremium() ? undefined : BLUR}
        />
      ) : (
        <Sign isMain icon="icon_heart" />
      )}
    </Tile>
  );
}
