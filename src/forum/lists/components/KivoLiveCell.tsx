/*
 * Draws one partner stream as a row and opens it by its id. Whether it shows depends on the
 * partner sign-in: the status is read once on mounting, and a later success arrives as an event.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { type HotStream, KivoLiveManager } from '@/lobby/KivoLiveManager';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { NamedRow } from '@/ui/NamedRow';

/**
 * What the cell reads from the stream's `userInfo`; any field may be missing.
 */
interface Streamer {
  openID?: string;
  /** 0 when the partner doesn't know it. */
  age?: number;
  gender?: string;
  picture?: string;
}

/**
 * Any other gender finds no sign here and is left out of the detail line.
 */
const signs: Readonly<Record<string, string>> = { female: '♀', male: '♂' };

/** A stream of the partner product. It is hidden until the member is signed in there. */
export function KivoLiveCell({ stream }: { stream: HotStream }) {
  const partner = KivoLiveManager.shareInstance();
  const [isReady, setReady] = useState(partner.getStatus() === KivoLiveManager.Status.Successful);
  // Stands before the early return, since hooks must run in each render and the hidden cell has to
  // hear the event.
  useEvent('SignInKivoSuccess', () => setReady(true));
  if (!isReady) return null;
  // Empty parts drop out of the detail: 'ann', 0 and 'female' become 'ann, ♀'.
  const { openID, age, gender = '', picture }: Streamer = stream.userInfo ?? {};
  // `picture` is only the last part of the address; without one there is no url for `faceOf`.
  const url = picture && `${settings.KIVO_PICTURE_URL}${picture}`;
  return (
    <NamedRow
      name={String(stream.caption || Strings.orlemLive)}
      detail={[openID, age, signs[gender]].filter(Boolean).join(', ')}
      face={<Avatar source={faceOf({ picture: { url } }, 'stranger')} size={56} ring={PINK} />}
      trailing={<Icon name="icon_tab_live" color={PINK} />}
      onPress={() => partner.enterLiveWithId(String(stream.liveStreamID))}
      style={styles.row}
    />
  );
}

const PINK = getTheme().heart;
const { surface } = getTheme();
const styles = StyleSheet.create({
  row: { minHeight: 88, borderBottomWidth: 1, borderBottomColor: surface.line },
});
