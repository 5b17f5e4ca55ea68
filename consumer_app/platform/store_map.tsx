import { useWindowDimensions } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import type { Position } from './geocoder';

export interface StorePin extends Position {
  readonly id: string;
  readonly title: string;
  readonly description: string;
}

export interface StoreMapProps {
  centre: Position;
  pins: readonly StorePin[];
  /** Read out as the name of the map. */
  label: string;
  onSelected: (id: string) => void;
}

/** How many degrees the width of the screen shows, at zoom 9 of the 256 points that the world takes. */
const degreesPerPoint = 360 / 256 / 2 ** 9;

/** A map of the device, which turns and grows under the fingers. Android needs a key for it. */
export function StoreMap({ centre, pins, label, onSelected }: StoreMapProps) {
  const { height, width } = useWindowDimensions();
  const longitudeDelta = width * degreesPerPoint;
  const latitudeDelta =
    (height / 2) * degreesPerPoint * Math.cos((centre.latitude * Math.PI) / 180);
  return (
    <MapView
      accessibilityLabel={label}
      initialRegion={{ ...centre, latitudeDelta, longitudeDelta }}
      showsCompass
      toolbarEnabled
      style={{ flex: 1 }}
    >
      {pins.map(({ id, title, description, latitude, longitude }) => (
        <Marker
          key={id}
          identifier={id}
          coordinate={{ latitude, longitude }}
          title={title}
          description={description}
          onPress={() => onSelected(id)}
          onCalloutPress={() => onSelected(id)}
        />
      ))}
    </MapView>
  );
}
