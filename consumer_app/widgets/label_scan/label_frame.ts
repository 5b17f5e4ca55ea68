/** Returns the SVG path of a label: straight at the sides, and curved at the top and bottom, like on a bottle. */
export function labelFrame(width: number, height: number): string {
  const [left, right, middle] = [1, width - 1, width / 2];
  const top = 80;
  const bottom = height - 88;
  return [
    `M${left} ${top}`,
    `Q0 ${top - 16} 24 ${top - 24}`,
    `Q${middle} ${top - 64} ${width - 24} ${top - 24}`,
    `Q${right} ${top - 16} ${right} ${top}`,
    `V${bottom}`,
    `Q${right} ${bottom + 16} ${width - 24} ${bottom + 24}`,
    `Q${middle} ${bottom + 64} 24 ${bottom + 24}`,
    `Q0 ${bottom + 16} ${left} ${bottom}`,
    'Z',
  ].join('');
}
