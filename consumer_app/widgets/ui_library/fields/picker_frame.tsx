import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NetworkState } from '../../../blocs/states/network_state';
import { useBlocState } from '../../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import type { StateStream } from '../../../shared/state_stream';
import { ErrorText } from '../messages/error_text';
import { FetchingIndicator } from '../progress/fetching_indicator';
import { Separator } from '../rows/separator';
import { AppText } from '../text/app_text';
import { RadioGroup } from './radio_group';

/** Any bloc that loads what there is to choose from. */
export interface PickedFrom {
  readonly state: StateStream<NetworkState>;
}

/** The frame of a picker, which follows a bloc: it waits, fails, or lists the rows below its title. */
export function PickerFrame<T>({
  bloc,
  title,
  getItems,
  firstRows,
  row,
}: {
  bloc: PickedFrom;
  title: string;
  /** Asked anew with each state of the bloc. */
  getItems: () => readonly T[] | undefined;
  /** The ways to something that is not in the list yet. */
  firstRows: readonly ReactNode[];
  row: (item: T) => ReactNode;
}) {
  const { state } = useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const items = getItems();
  // What failed may be something else than the list.
  if (!items && state?.hasNetworkFailure) return <ErrorText />;
  if (!items || !state || state.isFetching) {
    return (
      <View style={styles.waiting}>
        <FetchingIndicator />
      </View>
    );
  }
  return (
    <View style={{ paddingHorizontal }}>
      <AppText role="headlineMedium" isHeading style={styles.title}>
        {title}
      </AppText>
      {firstRows}
      <RadioGroup label={title}>
        {items.map((item, index) => (
          <View key={index}>
            <Separator />
            {row(item)}
          </View>
        ))}
      </RadioGroup>
      <View style={styles.end} />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 160 },
  title: { marginBottom: 8 },
  end: { height: 16 },
});
