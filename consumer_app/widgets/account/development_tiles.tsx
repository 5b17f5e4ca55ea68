import { developmentRoutes } from '../../routes/development_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { appConfigProvider } from '../../top_level_providers';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';

/** Two rows that open the galleries of shared components. Shown in development builds only. */
export function DevelopmentTiles() {
  if (!useProvider(appConfigProvider).isDevelopmentBuild) return null;
  return (
    <>
      <ActionListTile
        text="Components"
        eventName="tap_components"
        onTap={() => void rootNavigator.push(developmentRoutes.components, {})}
      />
      <ActionListTile
        text="Sheets and scrolling"
        eventName="tap_sheets"
        onTap={() => void rootNavigator.push(developmentRoutes.sheets, {})}
      />
    </>
  );
}
