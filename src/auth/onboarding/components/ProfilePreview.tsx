import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ageOn } from '@/core/time/birthdays';
import { useUser } from '@/core/useUser';
import { Avatar } from '@/ui/Avatar';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import type { Answers } from '../state/moveStep';
import { VoiceTypeTags } from '../VoiceTypeTags';
import { WantTargetLabel } from '../WantTargetLabel';

interface ProfilePreviewProps {
  answers: Answers;
  /** The question below leaves room. */
  isLarge: boolean;
}

/** The newcomer as others will see them: it grows with every answer. */
export function ProfilePreview({ answers, isLarge }: ProfilePreviewProps) {
  const { name, gender, birthday, voiceType, wantTarget, avatar } = answers;
  // Goes to `faceOf` with the gender to choose the face shown until there is a picture.
  const id = useUser()?.id;
  const voice = voiceType && VoiceTypeTags[voiceType];
  // 'all' means no preference, so it gets no tag, just like a missing answer.
  const goal = wantTarget && wantTarget !== 'all' ? WantTargetLabel[wantTarget] : undefined;
  // A name of blanks alone counts as empty and leaves the grey bar. The first tag tests `gender`
  // against undefined because false is an answer; with a birthday alone it takes a neutral colour
  // and shows only the age. The voice and goal tags are keyed by id, so another choice mounts a
  // new tag and its entrance plays again, while the gender tag stays mounted and just changes.
  return (
    <View aria-hidden style={isLarge ? styles.portrait : styles.card}>
      <Avatar
        size={isLarge ? 128 : 56}
        ring={isLarge ? 'rgba(255,255,255,0.14)' : undefined}
        source={avatar ? { uri: avatar.path } : faceOf({ id, gender })}
      />
      <View style={isLarge ? styles.below : styles.beside}>
        {name.trim() ? (
          <Text numberOfLines={1} style={isLarge ? textStyles.display : textStyles.title}>
            {name}
          </Text>
        ) : (
          <View style={[styles.noName, isLarge && styles.largeName]} />
        )}
        <View style={styles.tags}>
          {(gender !== undefined || birthday) && (
            <Tag color={gender === undefined ? surface.high : gender ? '#2F6DF0' : '#D9487E'}>
              {gender !== undefined && (
                <Image source={gender ? ImageAssets.icon_male : ImageAssets.icon_female} />
              )}
              {birthday && <Text style={styles.tagText}>{ageOn(new Date(), birthday)}</Text>}
            </Tag>
          )}
          {voice && (
            <Tag key={voice.id} color={voice.backgroundColor}>
              <Text style={styles.tagText}>{voice.text}</Text>
            </Tag>
          )}
          {goal && (
            <Tag key={goal.id} color={goal.backgroundColor}>
              <Text style={styles.tagText}>{`${goal.icon} ${goal.text}`}</Text>
            </Tag>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Grows in when it is mounted, which is why the keys given by the caller decide when the motion is
 * seen.
 */
const Tag = ({ color, children }: { color: string; children: ReactNode }) => (
  <Entering entrance={growing} settles style={[styles.tag, { backgroundColor: color }]}>
    {children}
  </Entering>
);

const { surface, space, radius } = getTheme();
/**
 * The tag row has a fixed height of 22, so the first tag does not push the layout down, and tags
 * that do not fit are cut off. The grey bar takes 14 plus two margins of 6, which is 26 in all;
 * the large one takes 20 plus two of 8, which is 36. Adjust these with the text styles of the
 * name, or the layout shifts at the first letter.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    marginHorizontal: space.l,
    marginTop: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
  portrait: {
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.xl,
    paddingTop: space.xxl,
  },
  beside: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  below: { alignItems: 'center', gap: space.s },
  noName: {
    width: 96,
    height: 14,
    marginVertical: 6,
    borderRadius: 7,
    backgroundColor: surface.fill,
  },
  largeName: { width: 120, height: 20, marginVertical: 8, borderRadius: 10 },
  tags: { height: 22, flexDirection: 'row', gap: space.xs, overflow: 'hidden' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
  },
  tagText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: 'white' },
});
