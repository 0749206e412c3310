/*
 * Draws the profile part of a member's card. The person handed over by the opener is enough for a
 * first portrait; when user arrives, the portrait changes to the loaded one, and age and interest
 * fill the room kept for them. The host's card also has the room's background picture and, for
 * admins, a selectable line with the id and contracts.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getUserAngelInfo } from '@/core/contracts';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import type { User } from '@/models/User';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import { FramedFace } from '../FramedFace';
import type { Person } from '../state/Person';

interface PersonDetailsProps {
  person: Person;
  /** Missing until it is loaded. */
  user?: User;
  ofHost: boolean;
}

/** A member's profile: the face at once, the rest later. */
export function PersonDetails({ person, user, ofHost }: PersonDetailsProps) {
  const isAdmin = useUser()?.isAdmin;
  const background = useRoom().about.usePart((about) => about.panelBackground);
  // Until the profile is loaded there are no contracts, and their empty text is filtered out
  // below. Person 5 then reads "ID: 5", and with contracts A and B "ID: 5, A、B".
  const contracts = user ? getUserAngelInfo(user) : [];
  return (
    <View style={styles.card}>
      {ofHost && background && (
        <Image aria-hidden source={{ uri: background }} style={styles.background} />
      )}
      <FramedFace
        id={person.id}
        source={user ? faceOf(user) : roomFace(person)}
        size={80}
        ring="white"
      />
      <View style={styles.age}>{user && <AgeChip user={user} />}</View>
      {ofHost && isAdmin && (
        <Text selectable style={textStyles.caption}>
          {[`ID: ${person.id}`, contracts.join('、')].filter(Boolean).join(', ')}
        </Text>
      )}
      <Text numberOfLines={3} style={[textStyles.body, styles.interest]}>
        {user?.interests?.[0]?.title}
      </Text>
    </View>
  );
}

const { space, radius } = getTheme();
/**
 * The background is positioned absolutely and drawn first, so it takes no room in the column and
 * lies behind the portrait.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.s, paddingTop: space.m },
  background: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: 88,
    borderRadius: radius.l,
  },
  // Reserves space for later content.
  age: { minHeight: 20 },
  interest: { minHeight: 24, textAlign: 'center' },
});
