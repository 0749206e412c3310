const openDevice = (wanted: MediaStreamConstraints) => navigator.mediaDevices.getUserMedia(wanted);

/** A microphone or camera, open only while it is wanted. `onChange` gets what it gives, or nothing when it closes. */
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
    /** While disabled it gives silence or darkness, and is ready at once. */
    enable,
    /** Rejects when the member or the device gives none. */
    async open(constraints: MediaStreamConstraints): Promise<void> {
      close();
      wanted = constraints;
      const isWanted = () => wanted === constraints;
      const stream = await ask(constraints).catch((error) => {
        if (isWanted()) throw error;
      });
      if (!stream) return;
      // It may have been closed while the member was asked.
      if (!isWanted()) return stop(stream);
      open = stream;
      enable(isEnabled);
      onChange(stream);
    },
  };
}

function stop(stream: MediaStream & { release?(): void }) {
  for (const track of stream.getTracks()) track.stop();
  // A phone's library keeps the device, and what it takes to draw from it, until it is told.
  stream.release?.();
}
