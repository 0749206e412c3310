// Unit tests have no service. The page that they run in would look for one all the same, and log each failure.
globalThis.XMLHttpRequest = class {
  upload = {};
  open() {}
  setRequestHeader() {}
  abort() {}
  send() {
    queueMicrotask(() => this.onloadend?.());
  }
};
