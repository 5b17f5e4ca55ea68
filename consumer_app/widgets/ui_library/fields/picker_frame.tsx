import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NetworkState } from '../../../blocs/states/network_state';
import { useBlocState } from '../../../shared/bloc_hooks';
import type { StateStream } from '../../../shared/state_stream';
import { LoadableView } from '../page/loadable_view';
import { FetchingIndicator } from '../progress/fetching_indicator';
import { Separator } from '../rows/separator';
import { AppText } from '../text/app_text';
import { RadioGroup } from './radio_group';
import { PaddedElement } from '../page/padded_element';

/** A bloc that loads the items of a `PickerFrame`. */
export interface PickerBloc {
  readonly state: StateStream<Pick<NetworkState, 'hasNetworkFailure'>>;
}

/**
 * A titled list from which the customer picks an item. Shows a spinner while the bloc loads the items, and an error if
 * that fails.
 */
export function PickerFrame<T>({
  bloc,
  title,
  getItems,
  firstRows,
  renderRow,
  onReload,
}: {
  bloc: PickerBloc;
  title: string;
  /** Returns the items, or `undefined` until they have loaded. Called after each state change of the bloc. */
  getItems: () => readonly T[] | undefined;
  /** Rows above the items, such as a button to add an address. */
  firstRows: readonly ReactNode[];
  renderRow: (item: T) => ReactNode;
  onReload: () => void;
}) {
  const { state } = useBlocState(bloc);
  return (
    <LoadableView
      data={getItems()}
      hasFailed={state?.hasNetworkFailure}
      skeleton={<FetchingIndicator height={160} />}
      onRetry={onReload}
    >
      {(items) => (
        <PaddedElement>
          <AppText role="headlineMedium" isHeading style={styles.title}>
            {title}
          </AppText>
          {firstRows}
          <RadioGroup label={title}>
            {items.map((item, index) => (
              <View key={index}>
                <Separator />
                {renderRow(item)}
              </View>
            ))}
          </RadioGroup>
          <View style={styles.end} />
        </PaddedElement>
      )}
    </LoadableView>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  end: { height: 16 },
});
