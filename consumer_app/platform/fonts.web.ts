import type { FontFiles } from './fonts';

/** Uses the browser's own font loading instead of a library. */
export async function loadFontFiles(files: FontFiles): Promise<void> {
  const faces = Object.entries(files).map(([name, file]) => new FontFace(name, `url("${file}")`));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
