/** Makes a font of the host's known under its family's name. */
export async function addFont(family: string, bytes: ArrayBuffer | ArrayBufferView<ArrayBuffer>) {
  const font = new FontFace(family, bytes);
  await font.load();
  document.fonts.add(font);
}
