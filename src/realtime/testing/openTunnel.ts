import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/** A proxy that can drop a phone's connection without notice. */
export async function openTunnel(service: string) {
  const { hostname, port } = new URL(service);
  const all: Socket[] = [];
  const ends = new Set<Socket>();
  const tunnel = createServer((phone) => {
    const far = connect(Number(port), hostname);
    all.push(phone, far);
    for (const [from, to] of [
      [phone, far],
      [far, phone],
    ] as const) {
      ends.add(from);
      from.on('data', (data) => ends.has(from) && to.write(data));
      from.on('close', () => ends.delete(from) && to.destroy());
      from.on('error', () => {});
    }
  });
  await new Promise<void>((listening) => tunnel.listen(0, 'localhost', listening));
  const { port: own } = tunnel.address() as AddressInfo;
  return {
    origin: `http://localhost:${own}`,
    /** Open connections stay open but carry no more data. New ones work. */
    lose: () => ends.clear(),
    close(): void {
      for (const socket of all) socket.destroy();
      tunnel.close();
    },
  };
}
