/** The token in a message of the phone page, which encodes its messages twice. Other messages have none. */
export function idTokenIn(message: string): string | undefined {
  if (!message.includes('id_token')) return undefined;
  try {
    return JSON.parse(decodeURIComponent(decodeURIComponent(message))).id_token;
  } catch {
    return undefined;
  }
}
