/*
 * Shows the monster's chest as a small item in the tray, with a countdown to its opening and then
 * the seconds until it ends. An open chest appears here only while useIsHere gives true. A press
 * explains the chest before it opens, and grabs it afterwards.
 */
import { Image, StyleSheet } from 'react-native';
import { monsterCountdown } from '@/core/time/clockTexts';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { TrayItem } from '../campaigns/TrayItem';
import { useRoom } from '../room/useRoom';
import type { ShownChest } from './state/createSpoils';

/** A small chest until it opens, and afterwards while the next monster uses the space below. */
export default function MonsterTreasureChest() {
  const { useIsHere, chest } = useRoom().monster;
  const shown = chest.use();
  // Called before the early return, since React needs the same hooks in the same order at each
  // render.
  const isAlone = !useIsHere();
  if (!shown || (shown.isOpen && isAlone)) return null;
  return <Small key={`${shown.startsAt} ${shown.isOpen}`} chest={shown} />;
}

/**
 * The key joins the start time and the open state, so the item is mounted anew when the chest
 * opens, and its countdown begins afresh towards endsAt instead of startsAt.
 */
function Small({ chest }: { chest: ShownChest }) {
  const room = useRoom();
  const { isBusy, once } = useOneAtATime();
  const { isOpen, startsAt, endsAt } = chest;
  const seconds = useSecondsLeft(isOpen ? endsAt : startsAt);
  const tellWhen = () =>
    room.handleShowAppHint({ icon: 'icon_clock', text: Strings.monster_treasure_box_hint });
  return (
    <TrayItem
      label={Strings.monsterChest}
      text={isOpen ? `${seconds}s` : monsterCountdown(seconds * 1_000)}
      disabled={isBusy}
      onPress={isOpen ? () => once(() => room.monster.grab(chest)) : tellWhen}
    >
      <Image source={ImageAssets.img_treasure_monster} style={styles.picture} />
    </TrayItem>
  );
}

const styles = StyleSheet.create({ picture: { width: 44, height: 44 } });
