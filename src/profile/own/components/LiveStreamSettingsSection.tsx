/*
 * Shows the font size of live room messages and opens the screen where it is chosen. That screen
 * calls `choose`, which stores the size first and only then updates this row.
 */
import { useState } from 'react';
import { session } from '@/core/session/state';
import { setRadioRoomFontSize } from '@/core/session/stored';
import { LiveStreamFontSizeBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { type FontSize, fontSizes } from '../state/fontSizes';
import { useOwnPage } from '../state/OwnPage';

/** The settings for live rooms. */
export function LiveStreamSettingsSection() {
  const { navigator, buttonClickEvent } = useOwnPage();
  const items = fontSizes();
  // Undefined for a size that isn't in the list; the row then has no value.
  const nameOf = (size: FontSize) => items.find(({ value }) => value === size);
  const [shown, setShown] = useState(() => nameOf(session.radioRoomFontSize)?.label);

  async function choose(size: FontSize, done: () => void) {
    // Reported before saving, so a choice that fails to save is counted too.
    buttonClickEvent(LiveStreamFontSizeBtn[`LiveStreamFontSizeBtn${size}`]);
    try {
      await setRadioRoomFontSize(size);
    } catch {
      // The old choice stays.
      return;
    }
    // Both steps wait for the save: after a failure the row keeps its text and `done` isn't
    // called.
    setShown(nameOf(size)?.showText);
    done();
  }
  // Reads the selected size from the session on each press, not when the section was drawn.
  const open = () =>
    navigator.push({
      screen: 'views.LiveStreamFontSizeView',
      title: Strings.liveStreamFontSizeButton_title,
      passProps: { items, selected: session.radioRoomFontSize, onValueChange: choose },
    });

  return (
    <Group title={Strings.liveStreamFontSizeButton_liveStreamSetting}>
      <ListRow
        title={Strings.liveStreamFontSizeButton_messagesFontSize}
        value={shown}
        onPress={open}
      />
    </Group>
  );
}
