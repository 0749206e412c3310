/*
 * A small card in which a member adds a link to a post, or changes or deletes one that is there.
 * Both fields are local state until the insert button or the keyboard's submit key hands them to
 * the caller, and only an address that passes the check gets out. Whether a link was passed in
 * decides if the second button deletes or cancels.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLinkAddress } from '@/core/linkAddress';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleLink } from '@/models/ArticleJson';
import { Button } from '@/ui/Button';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { TextField } from '@/ui/TextField';

export interface LinkDialogProps {
  /** The link that is changed; none when one is added. */
  item?: ArticleLink;
  dismiss: () => void;
  handleInsertLink: (link: ArticleLink) => void;
  handleDeleteLink: () => void;
}

/** A link for a post, and a few words about it. */
export default function LinkPreviewSettingView({
  item,
  dismiss,
  handleInsertLink,
  handleDeleteLink,
}: LinkDialogProps) {
  // The link passed in only gives the first values. A later change of that prop would not
  // overwrite what has been typed.
  const [description, setDescription] = useState(item?.description ?? '');
  const [link, setLink] = useState(item?.link ?? '');
  const [isWrong, setWrong] = useState(false);

  // Returns the result as well as storing it, since the new state can be read only after the next
  // render. Typing does not clear an error; the next check does, on blur or on insert.
  function check(): boolean {
    const isLink = isLinkAddress(link);
    setWrong(!isLink);
    return isLink;
  }
  // An empty address is checked here too, while leaving an empty field shows no error. After a
  // failed check the dialog stays open with its text.
  function insert() {
    if (!check()) return;
    // An empty description is left out altogether: a link without words is handed over as an
    // object with the link alone.
    handleInsertLink({ link, ...(description && { description }) });
    dismiss();
  }
  // Deletes without a check, so it also works while the address field holds something wrong.
  function remove() {
    handleDeleteLink();
    dismiss();
  }

  return (
    <Entering entrance={growing} settles>
      <View style={styles.card}>
        <TextField
          label={Strings.forum_description}
          placeholder={Strings.forum_link_hint}
          value={description}
          onChangeText={setDescription}
        />
        <TextField
          label={Strings.forum_link_title}
          placeholder="https://"
          inputMode="url"
          autoCapitalize="none"
          autoCorrect={false}
          value={link}
          onChangeText={setLink}
          onBlur={() => link && check()}
          onSubmitEditing={insert}
          error={isWrong ? Strings.forum_invalid_link : undefined}
        />
        <View style={styles.buttons}>
          {item ? (
            <Button
              tone="danger"
              text={Strings.forumDetailView_delete}
              onPress={remove}
              style={styles.button}
            />
          ) : (
            <Button tone="quiet" text={Strings.cancel} onPress={dismiss} style={styles.button} />
          )}
          <Button text={Strings.forum_insert_link} onPress={insert} style={styles.button} />
        </View>
      </View>
    </Entering>
  );
}

const { surface, radius, space } = getTheme();
/**
 * The card never grows beyond 480 minus its two margins: a window 600 wide gives the same card as
 * one 480 wide.
 */
const styles = StyleSheet.create({
  card: {
    width: Math.min(ww, 480) - 2 * space.l,
    gap: space.l,
    padding: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1, paddingHorizontal: space.s },
});
