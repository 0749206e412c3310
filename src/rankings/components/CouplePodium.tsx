/*
 * Draws up to three couples above the rest of the ranking. The array is split into the first
 * couple and the others, and its order alone decides the place: index 0 of the others is place 2.
 * Couple then derives size, ring, heart and stage from that place, for both the host and the
 * donator.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { User } from '@/models/User';
import { readAsOne } from '@/platform/spoken';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { Hearts } from './Hearts';
import { medals } from './medals';

/**
 * In order of place, so place 1 takes index 0.
 */
const hearts = [ImageAssets.ic_heart_1, ImageAssets.ic_heart_2, ImageAssets.ic_heart_3];

/** The first couple alone, the next two below it. */
export function CouplePodium({ first: [best, ...next] }: { first: readonly User[] }) {
  return (
    <View style={styles.podium}>
      {best && <Couple host={best} place={1} />}
      <View style={styles.next}>
        {next.map((host, index) => (
          <Couple key={host.id} host={host} place={index + 2} />
        ))}
      </View>
    </View>
  );
}

/**
 * The donator may be missing: its side is still drawn, with whatever faceOf gives for nobody and
 * an empty name. The sides are keyed by their role, so the keys differ even where ids are absent.
 */
function Couple({ host, place }: { host: User; place: number }) {
  const isFirst = place === 1;
  const { donator } = host;
  const size = isFirst ? 88 : 64;
  // Places count from 1 and medals from 0, so place 2 takes medals[1].
  const ring = medals[place - 1]?.ring;
  // Couples after the first are half as wide as the podium, so two of them fill one line. Inside,
  // the heart comes after the faces to lie over them, and the stage picture comes before the names
  // to lie under them.
  return (
    <View style={[styles.couple, !isFirst && styles.half]}>
      <View style={styles.faces}>
        {[host, donator].map((member, side) => (
          <View key={side === 0 ? 'host' : 'donator'}>
            <Avatar source={faceOf(member)} size={size} ring={ring} />
            {isFirst && (
              <Image
                aria-hidden
                source={ImageAssets.img_crown}
                style={[styles.crown, side === 0 ? styles.crownStart : styles.crownEnd]}
              />
            )}
          </View>
        ))}
        <View style={styles.middle}>
          <Image
            {...readAsOne}
            aria-label={String(place)}
            source={hearts[place - 1]}
            style={styles.heart}
          />
        </View>
      </View>
      <View style={styles.stage}>
        <View style={styles.middle}>
          <Image
            aria-hidden
            source={isFirst ? ImageAssets.img_stage_top1 : ImageAssets.img_stage_top2}
          />
        </View>
        {[host, donator].map((member, side) => (
          <Text
            key={side === 0 ? 'host' : 'donator'}
            numberOfLines={1}
            style={[isFirst ? textStyles.strong : textStyles.small, styles.name]}
          >
            {member?.name}
          </Text>
        ))}
      </View>
      <Hearts catnip={host.catnip} />
    </View>
  );
}

const { space, text } = getTheme();
/**
 * The middle style fills its parent and centres its child without taking room in the row, which is
 * why the heart and the stage picture do not push the faces or names apart.
 */
const styles = StyleSheet.create({
  podium: {
    gap: space.xl,
    paddingTop: space.xxl,
    paddingHorizontal: space.l,
    paddingBottom: space.m,
  },
  next: { flexDirection: 'row' },
  couple: { alignItems: 'center', gap: space.s },
  half: { width: '50%' },
  faces: { flexDirection: 'row', gap: space.xs },
  heart: { width: 32, height: 32 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  crown: { position: 'absolute', top: -12, width: 40, height: 22 },
  crownStart: { start: 0, transform: [{ rotate: '-30deg' }] },
  crownEnd: { end: 0, transform: [{ rotate: '30deg' }] },
  stage: {
    maxWidth: '100%',
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingTop: 14,
    paddingHorizontal: space.xs,
  },
  name: { flexShrink: 1, maxWidth: 84, textAlign: 'center', color: text.strong },
});
