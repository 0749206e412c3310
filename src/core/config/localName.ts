/** The name under which a remote file is kept on the device, or nothing when its address has no extension. */
export function localName(
  name: string,
  url: string,
  version?: number,
  mark = '',
): string | undefined {
  const dot = url.lastIndexOf('.');
  if (dot < 0) return undefined;
  return `${name}${version ? `_v${version}` : ''}${mark}${url.slice(dot)}`;
}
