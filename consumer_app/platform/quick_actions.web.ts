import type { QuickActions } from './quick_actions';

export const quickActions: QuickActions = {
  setItems() {},
  onAction: () => () => {},
};
