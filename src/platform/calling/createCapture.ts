const openDevice = (wanted: MediaStreamConstraints) => navigator.mediaDevices.getUserMedia(wanted);

/** A microphone or camera that is open only while needed. `onChange` receives its stream, or undefined at the end. */
export function createCapture(onChange: (stream?: MediaStream) => void, ask = openDevice) {
  let wanted: MediaStreamConstraints | undefined;
  let open: MediaStream | undefined;
  let isEnabled = true;

  function enable(isOn: boolean) {
    isEnabled = isOn;
    for (const track of open?.getTracks() ?? []) track.enabled = isOn;
  }

  function close() {
    wanted = undefined;
    if (!open) return;
    stop(open);
    open = undefined;
    onChange(undefined);
  }

  return {
    get isOpen() {
      return open !== undefined;
    },
    close,
    /** While disabled it sends silence or black, and can go on at once. */
    enable,
    /** Rejects when the member refuses or the device fails. */
    async open(constraints: MediaStreamConstraints): Promise<void> {
      close();
      wanted = constraints;
      const isWanted = () => wanted === constraints;
      const stream = await ask(constraints).catch((error) => {
        if (isWanted()) throw error;
      });
      if (!stream) return;
      // It may have been closed during the permission dialog.
      if (!isWanted()) return stop(stream);
      open = stream;
      enable(isEnabled);
      onChange(stream);
    },
  };
}

function stop(stream: MediaStream & { release?(): void }) {
  for (const track of stream.getTracks()) track.stop();
  // Phones keep the device and its buffers until this is called.
  stream.release?.();
}
