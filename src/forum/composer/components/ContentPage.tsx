import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { isNSFWContentEnable } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { RecordBar } from '@/media/recorder/RecordBar';
import { VoiceBar } from '@/media/recorder/VoiceBar';
import type { Navigator } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { PostLinkList } from '../../detail/PostLinkList';
import type { Composer } from '../state/useComposer';
import { PictureRow } from './PictureRow';
import { TextArea } from './TextArea';

interface ContentPageProps {
  composer: Composer;
  navigator: Navigator;
}

/** The content of the post: text, picture and recording. */
export function ContentPage({ composer, navigator }: ContentPageProps) {
  const { draft, change, picture, clip } = composer;
  const [isTyping, setTyping] = useState(false);
  useEffect(() => {
    // Android's back key hides the keyboard, and leaves the field its focus.
    const hidden = Keyboard.addListener('keyboardDidHide', () => setTyping(false));
    return () => hidden.remove();
  }, []);

  const types = [Strings.normal_title, Strings.sex_title];
  const chooseType = () =>
    ActionSheet.show(
      { title: Strings.forum_post_tag, items: types },
      (choice) => choice < types.length && composer.setSexual(choice === 1),
      navigator,
    );
  const showRules = () => void catalog().then((all) => all.forumCreateHintDialog(navigator));
  const kept = clip.isRecording ? undefined : clip.kept;
  // There is little room above Android's keyboard. A running recording always stays visible.
  const isFootHidden = Boolean(kept) || (isAndroid && isTyping && !clip.isRecording);
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.ways}>
          {composer.isNew && isNSFWContentEnable() && (
            <Way text={types[Number(draft.isSexual)]} glyph="icon_down" onPress={chooseType} />
          )}
          <Way
            text={Strings.dialogTemplates_forumCreateHintRule}
            glyph="icon_faq"
            onPress={showRules}
          />
        </View>
        <TextArea text={draft.title} write={(title) => change({ title })} setTyping={setTyping} />
        <PictureRow picture={picture} />
        <PostLinkList
          links={draft.links}
          change={(links) => change({ links })}
          navigator={navigator}
        />
        {kept && <VoiceBar voice={kept.voice} onRemove={clip.remove} />}
      </ScrollView>
      {!isFootHidden && (
        <RecordBar
          isRecording={clip.isRecording}
          seconds={clip.seconds}
          record={clip.record}
          confirm={clip.stop}
          cancel={clip.cancel}
        />
      )}
    </>
  );
}

interface WayProps {
  text?: string;
  glyph: GlyphName;
  onPress: () => void;
}

const Way = ({ text: name, glyph, onPress }: WayProps) => (
  <Tappable onPress={onPress} style={styles.way}>
    <Text style={textStyles.small}>{name}</Text>
    <Icon name={glyph} size={16} color={text.quiet} />
  </Tappable>
);

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.l, paddingHorizontal: space.l, paddingBottom: space.l },
  ways: { flexDirection: 'row', justifyContent: 'space-between' },
  way: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
