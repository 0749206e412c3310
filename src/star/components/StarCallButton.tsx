/*
 * Draws the round call button in the state that callLook works out from the viewer and the member:
 * busy, off, priced or free. The button decides nothing about the call itself and hands a tap to
 * onPress. Its icon says little to a screen reader, so a hidden text names the action, or says
 * that the member is busy.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { perMinute, toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { CansLabel } from '@/ui/CansLabel';
import { Icon } from '@/ui/Icon';
import { roundButton } from '@/ui/IconButton';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { callLook } from './callLook';

interface StarCallButtonProps {
  member: User;
  /** The member is anonymous. */
  isMasked?: boolean;
  /** For the top of a picture. */
  isBright?: boolean;
  onPress: () => void;
}

/** A button to call a member, with the price. */
export function StarCallButton({ member, isMasked, isBright, onPress }: StarCallButtonProps) {
  // isBusy changes the words, the icon and the bright look, while isOff blocks the tap and greys
  // the icon. A price of undefined means no tag, whereas 0 would still draw one.
  const { isBusy, isOff, price, isFree } = callLook(useUser(), member);
  // A masked member's name is withheld from the spoken text too, or a screen reader would reveal
  // it.
  return (
    <Tappable
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onPress}
      style={[styles.button, isBright && (isBusy ? styles.dim : styles.bright)]}
    >
      <Spoken>
        {isBusy ? Strings.busy : toWhom(Strings.callMe, isMasked ? undefined : member.name)}
      </Spoken>
      <Icon
        name={isBusy ? 'icon_calling' : 'icon_call'}
        size={22}
        color={isOff ? quiet : 'white'}
      />
      {price !== undefined && (
        <View style={[styles.tag, styles.price]}>
          <CansLabel cans={perMinute(price)} size={10} />
        </View>
      )}
      {isFree && !isBright && (
        <Text style={[textStyles.caption, styles.tag]}>{Strings.callFree}</Text>
      )}
    </Tappable>
  );
}

const { space, radius, surface, solid, text } = getTheme();
const { quiet } = text;
/**
 * The price style follows the tag style in its array, so its padding and blue ground win over
 * those of the tag.
 */
const styles = StyleSheet.create({
  button: {
    ...roundButton,
    backgroundColor: 'rgb(33,35,48)',
  },
  bright: { backgroundColor: solid.blue },
  dim: { backgroundColor: 'rgba(10,10,12,0.6)' },
  tag: {
    position: 'absolute',
    bottom: -6,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '700',
    color: 'white',
    backgroundColor: surface.high,
  },
  price: { paddingVertical: 1, paddingHorizontal: space.xs, backgroundColor: solid.blue },
});
