/*
 * Draws a member as a picture card with a call button, the name, the age and the distance. It
 * joins the list's shared context with the member and passes the result to openMember or
 * callMember, depending on where the tap lands. One masking decision covers the picture, the name
 * and the call button, so they can't disagree.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StarListBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { distanceText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { AgeChip } from '@/ui/Chip';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { callMember, isRowMasked, openMember } from '../state/press';
import { ChipLine } from './ChipLine';
import { useListed } from './Listed';
import { MemberName } from './MemberName';
import { StarCallButton } from './StarCallButton';

export const RATIO = 1.136;
const BLUR = 16;

/** A member as a card in a grid. */
export const StarGridCell = memo(function StarGridCell({ member }: { member: User }) {
  const list = useListed();
  // The result is unused. The call lets a change of the viewer redraw the card, which memo would
  // otherwise skip while the member stays the same object.
  useUser();
  // The context lacks a member by its type, and adding one here completes what the press handlers
  // expect.
  const pressed = { ...list, member };
  const isMasked = isRowMasked(list.contentType, member);
  // The green dot also stands for a busy member, even one not marked online.
  return (
    <FaceCard
      source={faceOf(member, 'profile', 'card')}
      ratio={RATIO}
      blur={isMasked ? BLUR : undefined}
      onPress={() => void openMember(pressed)}
      chips={
        (member.online || member.busy) && (
          <View style={styles.online}>
            <Spoken>{Strings.online}</Spoken>
          </View>
        )
      }
      action={
        <StarCallButton
          isBright
          member={member}
          isMasked={isMasked}
          onPress={() => {
            // The tap is tracked before the call starts, so it counts whatever callMember then
            // does.
            list.buttonClickEvent(StarListBtn.Call);
            callMember(pressed);
          }}
        />
      }
    >
      <MemberName member={member} isMasked={isMasked} />
      <ChipLine>
        <AgeChip user={member} />
        <Text numberOfLines={1} style={[textStyles.caption, styles.distance]}>
          {distanceText(member.distance)}
        </Text>
      </ChipLine>
    </FaceCard>
  );
});

const { olGreen, radius, surface } = getTheme();
const styles = StyleSheet.create({
  online: {
    width: 12,
    height: 12,
    borderWidth: 2,
    borderColor: surface.ground,
    borderRadius: radius.round,
    backgroundColor: olGreen,
  },
  distance: { color: 'white' },
});
