const HEAD_SIZE = 4;

/** A JSON head and bytes behind it, as one body: the length of the head, the head, the bytes. */
export function pack(head: unknown, bytes: ArrayBuffer | Uint8Array = new ArrayBuffer()) {
  const text = new TextEncoder().encode(JSON.stringify(head));
  const packet = new Uint8Array(HEAD_SIZE + text.length + bytes.byteLength);
  new DataView(packet.buffer).setUint32(0, text.length);
  packet.set(text, HEAD_SIZE);
  packet.set(new Uint8Array(bytes), HEAD_SIZE + text.length);
  return packet;
}

export function unpack(packet: ArrayBuffer) {
  const end = HEAD_SIZE + new DataView(packet).getUint32(0);
  return { head: JSON.parse(new TextDecoder().decode(packet.slice(HEAD_SIZE, end))), bytes: packet.slice(end) };
}
