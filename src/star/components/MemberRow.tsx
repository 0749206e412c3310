/*
 * Draws a plain member row whose tap opens the profile. The whole pressed object goes on to
 * openProfile, because that needs the list's context as well as the member.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import type { Pressed } from '../state/Pressed';
import { openProfile } from '../state/press';

/** A member in a list: the face, the name, and what one may do. */
export function MemberRow({ pressed }: { pressed: Pressed }) {
  const { member } = pressed;
  return (
    <Row onPress={() => void openProfile(pressed)}>
      <Avatar source={faceOf(member)} size={56} online={member.online} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.strong}>
          {member.name}
        </Text>
      </View>
    </Row>
  );
}

/**
 * Taking the remaining width lets a long name be cut off inside the row.
 */
const styles = StyleSheet.create({ texts: { flex: 1, alignItems: 'flex-start' } });
