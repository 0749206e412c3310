/*
 * Takes a member's id and token as typed text and signs that member in to the realtime databases.
 */
import { useState } from 'react';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Button } from '@/ui/Button';
import { TextField } from '@/ui/TextField';

/** Signs a member in to the realtime databases, which tell strangers little. */
export function SignInFields() {
  const [id, setId] = useState('');
  const [token, setToken] = useState('');

  function signIn() {
    // Replaces the session's user for the whole app, not just this page. The text becomes a
    // number: an empty field gives 0, and letters give NaN.
    session.user = Object.assign(new User(), { id: Number(id), firebaseToken: token });
    FirebaseManager.sharedInstance().login(session.user);
  }

  return (
    <>
      <TextField label="Member" value={id} onChangeText={setId} />
      <TextField label="Token" value={token} onChangeText={setToken} />
      <Button text="Come online" onPress={signIn} />
    </>
  );
}
