/*
 * Lets one member come online through SignInFields and watches the online mark of another in the
 * realtime database. The two halves share no state here: signing in goes through the session,
 * watching through `other`.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { User } from '@/models/User';
import { Place } from '@/realtime/database/Place';
import { loadSignedIn } from '@/realtime/database/signingIn';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { SignInFields } from './SignInFields';

/** Shows one member online to the others, and whether another one is. */
export default function Presence() {
  const [other, setOther] = useState('');
  const [isOnline, setOnline] = useState(false);

  useEffect(() => {
    // The database address comes from a blank User, so the page can listen before anybody has
    // signed in.
    const database = new Place(new User().getFirebaseDatabaseURL(), '', loadSignedIn);
    const online = database.child('users', other, 'online');
    // Anything but true counts as offline, a missing value too. What `listen` returns becomes the
    // effect's cleanup, which React runs before it listens for the next member.
    if (other) return online.child('in').listen((value) => setOnline(value === true));
  }, [other]);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SignInFields />
      <TextField label="Other member" value={other} onChangeText={setOther} />
      <Text role="status" style={textStyles.body}>
        {isOnline ? 'Online' : 'Offline'}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: getTheme().space.l, gap: getTheme().space.l },
});
