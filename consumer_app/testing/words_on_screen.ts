import { screen } from '@testing-library/react-native';

type Node = ReturnType<typeof screen.toJSON> | string;

function wordsIn(node: Node): string[] {
  if (typeof node === 'string') return [node];
  if (!node) return [];
  const label = node.props['aria-label'] ?? node.props.accessibilityLabel;
  return label ? [label] : (node.children ?? []).flatMap((child) => wordsIn(child as Node));
}

/** All that can be read on the screen, or heard in its place, from top to bottom. */
export const wordsOnScreen = (): string[] => wordsIn(screen.toJSON());
