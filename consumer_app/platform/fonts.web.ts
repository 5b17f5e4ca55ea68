import type { FontFiles } from './fonts';

/** Browsers load fonts by themselves. */
export async function loadFontFiles(files: FontFiles): Promise<void> {
  const faces = Object.entries(files).map(([name, file]) => new FontFace(name, `url("${file}")`));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
