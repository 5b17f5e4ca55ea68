import { StyleSheet, View } from 'react-native';
import { EventState } from '../../blocs/event_state';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { useBlocState } from '../../shared/bloc_hooks';
import { DetailDivider, StaticComponent } from '../detail_page/static_component';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { AppText } from '../ui_library/text/app_text';
import { FittedWineWheel, FittedWineWheelSkeleton } from '../wine_wheel/fitted_wine_wheel';

/** Shows a customer's taste as a wine wheel. Hidden if the taste is unknown or can't be loaded. */
export function PublicProfileWheel({
  bloc,
  title,
}: {
  /** Loads the customer's taste. The page that creates this bloc starts the request. */
  bloc: WineProfileBloc;
  title: string;
}) {
  const { fetchCustomer, profile } = useBlocState(bloc).state ?? {};
  const hasLoaded = fetchCustomer === EventState.success || fetchCustomer === EventState.failure;
  if (!profile && hasLoaded) return null;
  return (
    <>
      <StaticComponent>
        <View style={styles.taste}>
          <AppText role="headlineMedium" isHeading>
            {title}
          </AppText>
          {profile ? (
            <FadeInWidget milliseconds={400}>
              <FittedWineWheel wineProfile={profile.wineProfile} useGeneralDescription />
            </FadeInWidget>
          ) : (
            <FittedWineWheelSkeleton />
          )}
        </View>
      </StaticComponent>
      <DetailDivider />
    </>
  );
}

const styles = StyleSheet.create({ taste: { gap: 8 } });
