export enum WallPostOrder {
  activity = 'WallPostOrder.activity',
  newest = 'WallPostOrder.newest',
}
