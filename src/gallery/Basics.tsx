/*
 * Renders the basic controls of the app in groups, with their variants next to each other. The
 * controls are live: a single boolean is shared by switches, checkboxes, the city rows, the gender
 * choices and the notification row, so pressing one of them moves the others too. The two sliders
 * keep their own values. Whatever has no state to change gets an empty handler.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Avatar } from '@/ui/Avatar';
import { Button, type ButtonTone } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Checkbox } from '@/ui/Checkbox';
import { CheckRow } from '@/ui/CheckRow';
import { Choices } from '@/ui/Choices';
import { EmptyState } from '@/ui/EmptyState';
import { FailedState } from '@/ui/FailedState';
import { Group as Settings } from '@/ui/Group';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { ListRow } from '@/ui/ListRow';
import { PendingPart } from '@/ui/PendingPart';
import { type Range, Slider } from '@/ui/Slider';
import { StatePill } from '@/ui/StatePill';
import { Switch } from '@/ui/Switch';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { Group } from './Group';

/**
 * Each tone becomes one line of three buttons: normal, busy and disabled. Only the normal one gets
 * an onPress. The ButtonTone type rejects a misspelt tone, but a tone newly added to that type
 * does not appear until it is listed here.
 */
const tones: ButtonTone[] = ['primary', 'quiet', 'danger', 'plain'];
/**
 * Stands in wherever a part should look pressable but has nothing to do. One shared function also
 * keeps the prop identical between renders.
 */
const nothing = () => {};

/** The basic parts of every screen, in all their states. */
export default function Basics() {
  // Shared by many controls, some of which show its opposite. The city rows map it to an index:
  // while it is true, Taipei (index 0) is chosen because true === (0 === 0), and Kyoto is not.
  // Pressing Kyoto sets it to 1 === 0, which is false, and the choice moves over. The gender
  // choices map it to the ids 'on' and 'off' in the same way.
  const [on, setOn] = useState(true);
  // A tuple of one number, where ages below is a pair: the same Slider takes either. The value
  // must lie within the bounds given to the slider, here 0 to 27.
  const [distance, setDistance] = useState<readonly [number]>([9]);
  // Lower and upper end of one range, inside the slider's bounds of 18 to 55.
  const [ages, setAges] = useState<Range>([24, 38]);
  // Two different parts are called Group. The local one frames the demonstrations, and the one
  // from the ui folder is imported as Settings to avoid the clash. In the gender choices the
  // option 'none' is disabled and can never be marked, since isChosen compares only with 'on' or
  // 'off'.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Group title="Text">
        {Object.entries(textStyles).map(([name, style]) => (
          <Text key={name} style={style}>
            {name}: meet people by voice
          </Text>
        ))}
      </Group>
      <Group title="Buttons">
        {tones.map((tone) => (
          <View key={tone} style={styles.line}>
            <Button tone={tone} text={tone} onPress={nothing} style={styles.wide} />
            <Button tone={tone} text={tone} busy style={styles.wide} />
            <Button tone={tone} text={tone} disabled style={styles.wide} />
          </View>
        ))}
        <Button icon="icon_call" text="Call" onPress={nothing} />
        <View style={styles.line}>
          <IconButton icon="icon_more" label="More" onPress={nothing} />
          <IconButton
            icon="icon_close"
            size={20}
            color={theme.text.quiet}
            label="Close"
            onPress={nothing}
          />
        </View>
      </Group>
      <Group title="Choices">
        <View style={styles.line}>
          <Switch label="On" value={on} onValueChange={setOn} />
          <Switch label="Off" value={!on} onValueChange={(value) => setOn(!value)} />
          <Switch label="Fixed" value disabled onValueChange={nothing} />
        </View>
        <Checkbox label="Don’t ask again" checked={on} onChange={setOn} />
        <Checkbox label="Ask again" checked={!on} onChange={(value) => setOn(!value)} />
        <Slider label="Distance" bounds={[0, 27]} values={distance} onChange={setDistance} />
        <Slider label="Age" bounds={[18, 55]} values={ages} onChange={setAges} />
      </Group>
      <Group title="One of several">
        {['Taipei', 'Kyoto'].map((city, index) => (
          <CheckRow
            key={city}
            title={city}
            detail="Last week"
            isChosen={on === (index === 0)}
            onPress={() => setOn(index === 0)}
          />
        ))}
      </Group>
      <Group title="Answers side by side">
        <Choices
          title="Gender"
          hint="One of them"
          role="radio"
          options={[
            { id: 'on', text: 'Male' },
            { id: 'off', text: 'Female' },
            { id: 'none', text: 'Not here' },
          ]}
          isChosen={(id) => id === (on ? 'on' : 'off')}
          isDisabled={(id) => id === 'none'}
          onPress={(id) => setOn(id === 'on')}
        />
        <View style={styles.line}>
          <StatePill text="Share" isOn={false} onPress={nothing} />
          <StatePill text="Shared" isOn />
        </View>
      </Group>
      <Group title="Fields">
        <TextField label="Nickname" placeholder="What should people call you?" />
        <TextField label="E-mail" defaultValue="mina@" error="Part of the address is missing" />
        <TextField label="About you" multiline defaultValue="Night walks, old films." />
      </Group>
      <Group title="People">
        <View style={styles.line}>
          <Avatar source={ImageAssets.pic1} size={32} />
          <Avatar source={ImageAssets.pic2} online />
          <Avatar source={ImageAssets.pic1} size={64} ring={theme.olPink} />
          <Avatar source={ImageAssets.img_avatar_default} size={80} online ring={theme.olGreen} />
        </View>
      </Group>
      <Settings title="Rows of settings" hint="What they mean stands below them.">
        <ListRow
          leading={<Avatar source={ImageAssets.pic1} online />}
          title="Mina"
          detail="Listening to the rain"
          onPress={nothing}
        />
        <ListRow
          leading={<Icon name="icon_notification" />}
          title="Notifications"
          trailing={<Switch label="Notifications" value={on} onValueChange={setOn} />}
        />
        <ListRow title="Language" value="English" onPress={nothing} />
        <ListRow title="Not available" disabled onPress={nothing} />
        <ListRow title="Delete account" danger trailing={null} onPress={nothing} />
      </Settings>
      <Card>
        <PendingPart />
      </Card>
      <Card>
        <EmptyState
          picture="img_dialog_yawn"
          title="No messages yet"
          text="Whoever you talk to shows up here."
          action={{ text: 'Find somebody', onPress: nothing }}
        />
      </Card>
      <Card>
        <FailedState retry={nothing} />
      </Card>
    </ScrollView>
  );
}

/**
 * Declared below the component but used in its JSX as well as in the styles. That works because
 * Basics first runs after the module has loaded; calling it while the module loads would fail on
 * these constants.
 */
const theme = getTheme();
const { space } = theme;
/**
 * In a row of buttons, wide gives each the same share of the width, whatever the length of its
 * text.
 */
const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.xl },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
});
