import { Image, StyleSheet } from 'react-native';
import { monsterCountdown } from '@/core/time/clockTexts';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { phoneTime } from '@/realtime/serviceClock';
import { ImageAssets } from '@/ui/images';
import { TrayItem } from '../campaigns/components/TrayItem';
import { useRoom } from '../room/useRoom';
import type { Chest } from './state/chest';

/** A fallen monster's chest, until it opens. */
export default function MonsterTreasureChest() {
  const chest = useRoom().monster.chest.use();
  return chest && !chest.isOpen && <Waiting key={chest.startsAt} chest={chest} />;
}

function Waiting({ chest }: { chest: Chest }) {
  const room = useRoom();
  const seconds = useSecondsLeft(phoneTime(chest.startsAt));
  const tell = () =>
    room.handleShowAppHint({ icon: 'icon_clock', text: Strings.monster_treasure_box_hint });
  return (
    <TrayItem label={Strings.monsterChest} text={monsterCountdown(seconds * 1_000)} onPress={tell}>
      <Image source={ImageAssets.img_treasure_monster} style={styles.picture} />
    </TrayItem>
  );
}

const styles = StyleSheet.create({ picture: { width: 44, height: 44 } });
