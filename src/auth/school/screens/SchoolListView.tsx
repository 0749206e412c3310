/*
 * Loads all schools once and narrows them down on the device, grouped by region, as the member
 * types. What is typed and what is searched for are two states, the second following after a
 * pause. Tapping a row only marks it; the first choice adds a confirm button to the navigation
 * bar, and that button hands the school to setSchool and closes the screen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { TextField } from '@/ui/TextField';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import type { School } from '../state/School';
import { schoolsByRegion } from '../state/schools';

export interface SchoolListProps {
  /**
   * Called on confirmation only; leaving the screen in another way reports nothing.
   */
  setSchool: (school: School) => void;
}

const PAUSE_MS = 500;

/** Lets the member find their school. */
export default function SchoolListView({
  navigator,
  setSchool,
}: ScreenProps<'views.SchoolListView'>) {
  useScreenTracking('SchoolListView');
  const schools = useReply(() => ApiClient.sharedInstance().getSchoolInfo());
  const [typed, setTyped] = useState('');
  // Kept apart from typed, so that the field reacts to each key while the long list is filtered
  // only after a pause.
  const [search, setSearch] = useState('');
  // Also given to the list as extraData, which tells it that its rows depend on this value and not
  // on the sections alone.
  const [chosen, choose] = useState<School>();

  useEffect(() => {
    // Each key clears the timer of the one before. With a second letter typed 200 ms after the
    // first, the search starts 700 ms after the first letter, and just once.
    const pause = setTimeout(() => setSearch(typed), PAUSE_MS);
    return () => clearTimeout(pause);
  }, [typed]);

  // An effect event reads the latest chosen at the time of the press. The button can thus be
  // installed once and still confirm a school picked later.
  const confirm = useEffectEvent(() => {
    if (chosen) setSchool(chosen);
    navigator.pop();
  });
  // A plain boolean as the dependency: it turns true with the first choice and does not change
  // with the next, so the effect does not set the button again for every tap.
  const hasChosen = Boolean(chosen);
  useEffect(() => {
    // Without a choice there is no button, so an empty choice cannot be confirmed.
    if (!hasChosen) return;
    const button = {
      id: 'confirm',
      component: 'button.ConfirmButton',
      passProps: { done: () => confirm() },
    } as const;
    navigator.setButtons({ rightButtons: [button] });
  }, [navigator, hasChosen]);

  return (
    <SceneContainer>
      <View style={styles.search}>
        <TextField
          label={Strings.userInfo_search}
          labelHidden
          placeholder={Strings.userInfo_search}
          value={typed}
          onChangeText={setTyped}
          autoCorrect={false}
          autoCapitalize="none"
          style={styles.field}
        />
        <Icon name="icon_search" size={18} color={text.quiet} style={styles.glyph} />
      </View>
      <Loaded reply={schools}>
        {(all) => (
          <SectionList
            sections={schoolsByRegion(all, search)}
            keyExtractor={({ school_name, school_domain }) => `${school_domain} ${school_name}`}
            keyboardShouldPersistTaps="handled"
            stickySectionHeadersEnabled={false}
            extraData={chosen}
            renderSectionHeader={({ section }) => (
              <Text role="heading" style={[textStyles.small, styles.region]}>
                {section.title}
              </Text>
            )}
            renderItem={({ item }) => {
              // Compares the domain and not the object, so the mark does not depend on the list
              // handing out the same objects again. Before the first choice the right side is
              // undefined and no row with a domain matches.
              const isChosen = item.school_domain === chosen?.school_domain;
              return (
                <Toggle
                  role="radio"
                  label={item.school_name}
                  checked={isChosen}
                  onPress={() => choose(item)}
                  style={styles.row}
                >
                  <Text style={[textStyles.body, styles.name]}>{item.school_name}</Text>
                  {isChosen && <Icon name="icon_check" size={20} color={olBlue} />}
                </Toggle>
              );
            }}
          />
        )}
      </Loaded>
    </SceneContainer>
  );
}

const { olBlue, space, touch, text } = getTheme();
/**
 * The glyph is placed absolutely over the field, whose start padding of 40 keeps the typed text
 * from running beneath it.
 */
const styles = StyleSheet.create({
  search: { padding: space.l },
  field: { paddingStart: 40 },
  glyph: { position: 'absolute', start: space.l + space.m, top: space.l + 15 },
  region: { paddingHorizontal: space.l, paddingVertical: space.s },
  row: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  name: { flex: 1 },
});
