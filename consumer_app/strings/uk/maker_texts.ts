/** The page of a winemaker, and where the customer follows them. */
export const makerTexts = {
  couldNotBeRetrieved: 'Winemaker could not be retrieved',
  tavirWinemaker: 'Tavir Winemaker',
  wine: 'wine',
  wines: 'wines',
  style: 'style',
  styles: 'styles',

  winesOf: "#maker's wines",
  viewAllWinesOf: "View all #maker's wines",
  allWinesOf: "#maker's Wines",
  about: 'About #maker',
  storyOf: "#maker's story",
  readTheFullStory: 'Read the full story',
  hideFullStory: 'Hide full story',
  activityOf: "#maker's activity",

  followers: '#number followers',
  ratings: '#number ratings',
  follow: 'Follow #maker',
  following: 'Following #maker',
};
