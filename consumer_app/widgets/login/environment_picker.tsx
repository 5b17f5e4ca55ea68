import { StyleSheet, View } from 'react-native';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventChangeEndpoint } from '../../blocs/events/bloc_auth_event';
import { useBlocState } from '../../shared/bloc_hooks';
import { textGrey } from '../../shared/app_colors';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';

/** Chooses the back end to which the app connects. Only for development builds. */
export function EnvironmentPicker() {
  const bloc = AuthenticationBloc.instance();
  const { state } = useBlocState(bloc);
  const items = state?.endpointItems;
  if (!items || !bloc.apiHostUrl) return null;
  const selected = items.find((item) => item.value === bloc.apiHostUrl) ?? items[0];
  return (
    <View style={styles.picker}>
      <CustomDropdownButton
        value={selected?.value}
        items={items}
        onChanged={(url) => bloc.emitEvent(new AuthenticationEventChangeEndpoint(url))}
        boxed
        color={textGrey}
        isExpanded
      />
    </View>
  );
}

const styles = StyleSheet.create({ picker: { marginBottom: 16 } });
