/** The texts of a winemaker's page, and of the buttons to follow the winemaker. */
export const makerTexts = {
  couldNotBeRetrieved: 'Winemaker could not be retrieved',
  tavirWinemaker: 'Tavir Winemaker',
  wines: '#count wine#plural',
  styles: '#count style#plural',

  winesOf: "#maker's wines",
  viewAllWinesOf: "View all #maker's wines",
  allWinesOf: "#maker's Wines",
  about: 'About #maker',
  storyOf: "#maker's story",
  readTheFullStory: 'Read the full story',
  hideFullStory: 'Hide full story',
  activityOf: "#maker's activity",

  followers: '#count follower#plural',
  ratings: '#count rating#plural',
  follow: 'Follow #maker',
  following: 'Following #maker',
};
