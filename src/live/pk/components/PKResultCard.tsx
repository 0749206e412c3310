/*
 * Covers the contest's halves with a card that fades and grows in once the room has a result. A
 * result with a winner shows that host and, if there is one, the top donor. Without a winner it is
 * a tie, and both contestants are drawn from the contest prop.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Glide } from '@/platform/glide';
import { Status } from '@/platform/spoken';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import type { Contest } from '../state/Contest';
import { faceOfContestant } from '../state/faceOfContestant';

/** The winner, and their top donor. */
export function PKResultCard({ contest }: { contest: Contest }) {
  // The result is read apart from the contest, so the phase can ask for this card before a result
  // exists; until then it draws nothing.
  const result = useRoom().pk.usePart((standing) => standing.result);
  if (!result) return null;
  // A missing winner is what marks a tie. The donor is drawn only inside the winner's branch, so
  // an mvp in a tied result is ignored.
  const { winner, mvp } = result;
  return (
    <View style={styles.layer}>
      <Glide from={{ opacity: 0, scale: 0.9 }} to={{ opacity: 1, scale: 1 }} ms={motion.calm}>
        <Status
          words={
            winner
              ? [Strings.angelRadioView_pkResultWin, winner.name]
              : Strings.angelRadioView_pkResultTie
          }
          style={styles.card}
        >
          <Image
            aria-hidden
            source={winner ? ImageAssets.img_PK_winner : ImageAssets.img_PK_draw}
            style={styles.ground}
          />
          {winner ? (
            <>
              <Avatar source={faceOfContestant(winner)} size={72} ring="white" />
              <Text style={[styles.result, styles.onGold]}>
                {Strings.angelRadioView_pkResultWin}
              </Text>
              <Text numberOfLines={1} style={[textStyles.strong, styles.onGold]}>
                {winner.name}
              </Text>
              {mvp && (
                <View style={styles.mvp}>
                  <Avatar source={faceOf(mvp)} size={28} />
                  <Text numberOfLines={1} style={[textStyles.small, styles.onGold]}>
                    {mvp.name}
                  </Text>
                </View>
              )}
            </>
          ) : (
            <>
              <View style={styles.both}>
                <Avatar source={faceOfContestant(contest.main)} size={72} ring="white" />
                <Avatar source={faceOfContestant(contest.opponent)} size={72} ring="white" />
              </View>
              <Text style={styles.result}>{Strings.angelRadioView_pkResultTie}</Text>
            </>
          )}
        </Status>
      </Glide>
    </View>
  );
}

/**
 * The component above uses motion, which works because it renders only after the whole module has
 * run.
 */
const { olNight, space, surface, radius, type, motion } = getTheme();
/**
 * The card and its ground picture both measure 280 by 200 and must change together. In a tie, the
 * row of 216 holds two faces of 72, which leaves 72 between them. The onGold style follows result
 * in the winner's text, so its dark colour replaces the white.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.veil,
  },
  card: {
    width: 280,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    padding: space.m,
    overflow: 'hidden',
    borderRadius: radius.l,
  },
  ground: { position: 'absolute', width: 280, height: 200 },
  result: { fontSize: type.large, fontWeight: '800', color: 'white' },
  onGold: { maxWidth: 220, color: olNight },
  mvp: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  both: { width: 216, flexDirection: 'row', justifyContent: 'space-between' },
});
