/*
 * Invites members to a game and announces the day's champion. The announcement picks one day's
 * result out of the data by its key, then shows either the winner with picture and points or a
 * text that nobody won. The member's own score follows in both cases. The wording comes partly
 * from the server's texts and partly from the app's own strings.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ChampionTexts, DayResult } from '@/api/routes/rankings';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '../../Button';
import { faceOf } from '../../faceOf';
import { ImageAssets } from '../../images';
import { textStyles } from '../../textStyles';
import { Content, Words } from './Content';
import { DialogName } from './DialogName';
import { type Action, openDialog } from './openDialog';

export const games = {
  gameHint: ({
    navigator,
    showGame,
    reward,
  }: {
    /**
     * Passed as one object, unlike the separate arguments of the champion dialog below.
     */
    navigator: Navigator;
    showGame: Action;
    /**
     * Inserted into the message by `formatString`, so a number and a ready text both work.
     */
    reward: number | string;
  }) =>
    openDialog(navigator, {
      name: 'GameHintDialog',
      headerIcon: ImageAssets.img_dialog_needcans,
      message: Strings.formatString(Strings.liveGame_dialogTitle, reward),
      actions: [{ text: Strings.liveGame_dialogStartPlay, onPress: showGame }],
    }),

  /** The day's best player, whose result is in the field `key`. */
  GameChampionDialog<Key extends string>(
    navigator: Navigator,
    data: ChampionTexts & { [K in Key]?: DayResult },
    key: Key,
  ) {
    // A missing day, winner or own result becomes an empty object, so the reads below don't throw.
    // These defaults replace undefined, but not null.
    const { first_place: winner = {}, current_user: own = {} }: DayResult = data[key] ?? {};
    // The same object under its plain type, so the texts are read without the generic `Key` in
    // their types.
    const texts: ChampionTexts = data;
    // A missing score counts as 0. With the label "Your score" and no result, the line ends in ":
    // " and the formatted 0.
    const ownScore = `${texts.your_winning_score ?? ''}: ${commafy(own.score ?? 0)}`;
    return openDialog(navigator, {
      name: DialogName.GameChampion,
      title: texts.title,
      noButton: true,
      // A day without a winner is marked by the string "None" as the user id, not by a missing id.
      // The button calls `answer` without an action, so it only dismisses the dialog.
      messageLayout: ({ answer }) => (
        <Content style={styles.result}>
          {winner.user_id === 'None' ? (
            <Text style={[textStyles.title, styles.nobody]}>{Strings.gameChampion_noWinner}</Text>
          ) : (
            <Champion winner={winner} />
          )}
          <Words>{texts.description}</Words>
          <Words style={styles.own}>{ownScore}</Words>
          <Button text={texts.button_text ?? ''} onPress={() => answer()} style={styles.button} />
        </Content>
      ),
    });
  },
};

/**
 * The frame has the same 342 × 175 size as its box and is placed absolutely after the picture, so
 * it lies on top without moving it. The picture of 150 × 150 stays centred beneath.
 */
const Champion = ({ winner }: { winner: NonNullable<DayResult['first_place']> }) => {
  // Renamed because `faceOf` expects `id` and `clearPicture`, while the result uses the server's
  // names.
  const { user_id: id, gender, clear_picture: clearPicture } = winner;
  return (
    <>
      <View style={styles.champion}>
        <Image
          source={faceOf({ id, gender, clearPicture }, 'friend', 'large')}
          style={styles.picture}
        />
        <Image source={ImageAssets.champion_frame} style={styles.frame} />
      </View>
      <Text style={textStyles.title}>{winner.name}</Text>
      <Text style={textStyles.small}>
        {Strings.gameChampion_winningPoints}
        {commafy(winner.score ?? 0)}
      </Text>
    </>
  );
};

const { olBlue, radius, space } = getTheme();
/**
 * The large margin around `nobody` keeps space where the champion's picture would otherwise stand.
 */
const styles = StyleSheet.create({
  result: { paddingBottom: 0, paddingHorizontal: space.l },
  nobody: { marginVertical: 94, textAlign: 'center' },
  champion: { width: 342, height: 175, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 150, height: 150, borderRadius: radius.round },
  frame: { position: 'absolute', width: 342, height: 175 },
  own: { color: olBlue, fontWeight: '700' },
  button: { alignSelf: 'stretch' },
});
