import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { User } from '@/models/User';
import { Place } from '@/realtime/database/Place';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Button } from '@/ui/Button';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';

/** Shows one member online to the others, and whether another one is. */
export default function Presence() {
  const [id, setId] = useState('');
  const [token, setToken] = useState('');
  const [other, setOther] = useState('');
  const [isOnline, setOnline] = useState(false);

  useEffect(() => {
    const online = new Place(new User().getFirebaseDatabaseURL()).child('users', other, 'online');
    if (other) return online.child('in').listen((value) => setOnline(value === true));
  }, [other]);

  function signIn() {
    session.user = Object.assign(new User(), { id: Number(id), firebaseToken: token });
    FirebaseManager.sharedInstance().login(session.user);
  }

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <TextField label="Member" value={id} onChangeText={setId} />
      <TextField label="Token" value={token} onChangeText={setToken} />
      <Button text="Come online" onPress={signIn} />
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
