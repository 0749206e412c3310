/*
 * Asks the member to accept the terms and keeps the layer up until the server has recorded it. The
 * two links push a browser screen, so the documents can be read before agreeing. Agreeing runs in
 * a fixed order: confirm with the API, clear the flag on the local user, then tell the owner to
 * hide the layer.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { isInTW } from '@/core/session/languages';
import { changeUser } from '@/core/session/member';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ModalView } from '@/platform/focus';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { textStyles } from '@/ui/textStyles';

export interface PolicyProps {
  /**
   * Called with false after a successful confirmation; the view does not remove itself.
   */
  setShowPolicyView: (isShown: boolean) => void;
}

/** Lies over the main screen until the member has agreed to the new terms. There is no way round it. */
export default function PolicyView({
  navigator,
  setShowPolicyView,
}: PolicyProps & { navigator: Navigator }) {
  const [isSending, setSending] = useState(false);
  // Returns a press handler, so the region is looked up at the press. In Taiwan 'TERMS_URL'
  // becomes 'TERMS_URL_TW', elsewhere the key is used as it is.
  const open = (document: 'TERMS_URL' | 'PRIVACY_URL') => () =>
    navigator.push({
      screen: 'views.BrowserView',
      passProps: { url: settings[isInTW() ? (`${document}_TW` as const) : document] },
    });

  async function agree() {
    setSending(true);
    try {
      // Has to come first: if it rejects, the local flag stays set and the layer stays up.
      await ApiClient.sharedInstance().confirmTos();
      changeUser({ requireConfirmTos: false });
      setShowPolicyView(false);
    } catch (error) {
      // Reset only on failure, so that the member can press again. After success the button stays
      // busy until the layer goes.
      setSending(false);
      Alerts.failure(error);
    }
  }

  return (
    <ModalView isScreen aria-label={Strings.policyView_title} style={styles.layer}>
      <View style={styles.card}>
        <Text role="heading" style={[textStyles.title, styles.middle]}>
          {Strings.policyView_title}
        </Text>
        <Text style={textStyles.body}>{Strings.policyView_desc}</Text>
        <Text role="link" onPress={open('TERMS_URL')} style={[textStyles.body, styles.link]}>
          {Strings.policyView_termsUrl}
        </Text>
        <Text role="link" onPress={open('PRIVACY_URL')} style={[textStyles.body, styles.link]}>
          {Strings.policyView_privacyUrl}
        </Text>
        <Button text={Strings.policyView_confirm} busy={isSending} onPress={agree} />
        <Text style={[textStyles.caption, styles.middle]}>{Strings.policyView_hint}</Text>
      </View>
    </ModalView>
  );
}

const { linkBlue, surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    justifyContent: 'center',
    padding: space.l,
    backgroundColor: surface.veil,
  },
  card: { gap: space.m, padding: space.xl, borderRadius: radius.xl, backgroundColor: surface.high },
  middle: { textAlign: 'center' },
  link: { paddingVertical: 10, color: linkBlue, textDecorationLine: 'underline' },
});
