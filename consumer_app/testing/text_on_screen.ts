import { screen } from '@testing-library/react-native';

type Node = ReturnType<typeof screen.toJSON> | string;

function textsIn(node: Node): string[] {
  if (typeof node === 'string') return [node];
  if (!node) return [];
  const label = node.props['aria-label'] ?? node.props.accessibilityLabel;
  return label ? [label] : (node.children ?? []).flatMap((child) => textsIn(child as Node));
}

/**
 * Returns all texts on the screen from top to bottom. For views with a label for screen readers, returns the label
 * instead.
 */
export const textOnScreen = (): string[] => textsIn(screen.toJSON());
