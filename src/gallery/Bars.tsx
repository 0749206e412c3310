/*
 * Puts the frame of a main page together: title bar, banner, tabs with swipeable pages, and the
 * input bar. One page number drives both the tabs and the swiped pages, and either can change it.
 * A recording flag switches the whole input bar between typing and speaking, while the typed text
 * decides with it whether the send button is ready.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { RecordingTime } from '@/media/recorder/RecordingTime';
import type { Navigator } from '@/platform/navigator/types';
import { BroadcastBanner } from '@/star/components/BroadcastBanner';
import { Button } from '@/ui/Button';
import { InputBar, InputPlace, InputTool } from '@/ui/InputBar';
import { MessageField } from '@/ui/MessageField';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { PillTabs } from '@/ui/PillTabs';
import { SendButton } from '@/ui/SendButton';
import { SwipePages } from '@/ui/SwipePages';
import { textStyles } from '@/ui/textStyles';

/**
 * A title's position here is its page number, and the title is also the React key of its page, so
 * titles must stay distinct.
 */
const pages = ['All', 'Nearby', 'Night walks', 'Old films', 'Jazz'];

/** The frame of a page of the main screen: title, news, pages, and the field for messages. */
export default function Bars({ navigator }: { navigator: Navigator }) {
  // Index into pages, starting at 'All'. PillTabs and SwipePages both get it and both report to
  // setPage, which keeps them in step.
  const [page, setPage] = useState(0);
  const [text, setText] = useState('');
  // The microphone tool only turns this on; the Speak button toggles it and is the one way back to
  // the text field.
  const [isRecording, setRecording] = useState(false);
  // Empties the field and leaves isRecording alone. Afterwards text is '', so outside a recording
  // the send button is no longer ready.
  const send = () => setText('');
  return (
    <View style={styles.screen}>
      <TabNavbar
        title={Strings.mainViewTitleForum}
        start={<SettingsAvatarButton navigator={navigator} />}
      />
      <BroadcastBanner
        publish="[Lantern night] Tonight at ten we hang up a light for everybody who has sung."
        action="reward"
        navigator={navigator}
      />
      <PillTabs titles={pages} page={page} onChange={setPage} />
      <SwipePages
        page={page}
        onChange={setPage}
        pages={pages.map((title) => (
          <Text key={title} style={[textStyles.large, styles.page]}>
            {title}
          </Text>
        ))}
      />
      <Button tone="quiet" text="Speak" onPress={() => setRecording(!isRecording)} />
      <InputBar isRecording={isRecording}>
        <InputTool
          icon="icon_mic"
          label={Strings.audioMessage}
          onPress={() => setRecording(true)}
        />
        <InputPlace isRecording={isRecording}>
          {isRecording ? (
            <RecordingTime seconds={7} />
          ) : (
            <MessageField
              value={text}
              onChangeText={setText}
              onSend={send}
              placeholder={Strings.sendMessagePlaceHolder}
            />
          )}
        </InputPlace>
        <InputTool icon="icon_image" label={Strings.picture} disabled onPress={send} />
        <SendButton isReady={isRecording || text !== ''} isVoice={isRecording} onPress={send} />
      </InputBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: getTheme().space.l },
});
