/*
 * Shows the editor of a profile as one scrollable form. The editor's hook owns the draft and the
 * actions for saving and going back; the form reads and changes that draft, and the bar gets the
 * same two actions. The birthday picker, the upload's progress and the overlay during a save lie
 * beside the scroll view, so they don't move with its content.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { LateOverlay } from '@/ui/LateOverlay';
import { PercentProgress } from '@/ui/PercentProgress';
import { SceneContainer } from '@/ui/SceneContainer';
import { useBirthday } from '@/ui/useBirthday';
import { UserInfo } from '../components/UserInfo';
import { birthdayOf, dateOf, YOUNGEST } from '../state/birthday';
import { useEditor } from '../state/useEditor';
import { useEditorBar } from '../state/useEditorBar';

/** The editor of the member's profile. */
export default function StarEditView(props: ScreenProps<'views.StarEditView'>) {
  useScreenTracking('StarEditView');
  const { navigator, viewFrom } = props;
  const { draft, isSaving, save, back } = useEditor(props);
  const { profile, change, progress } = draft;
  useEditorBar(navigator, save, back);
  // The form gets the setter and can stop the page from scrolling, because dragging a picture
  // would otherwise compete with the scroll.
  const [isScrollable, setScrollable] = useState(true);
  // The draft holds the birthday as text and the picker works with dates, so it is converted both
  // ways. A missing or invalid text reaches the picker as undefined.
  const birthday = useBirthday(
    dateOf(profile.birthday),
    (date) => change({ birthday: birthdayOf(date) }),
    YOUNGEST,
  );
  return (
    <SceneContainer>
      <ScrollView
        scrollEnabled={isScrollable}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <UserInfo
          draft={draft}
          askBirthday={birthday.ask}
          provesSchool={viewFrom === 'deeplink'}
          setScrollEnabled={setScrollable}
          navigator={navigator}
        />
      </ScrollView>
      {birthday.picker}
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
      {isSaving && <LateOverlay />}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { paddingTop: space.s, paddingBottom: space.xxl },
});
