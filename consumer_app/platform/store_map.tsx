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
  /** The name of the map for screen readers. */
  label: string;
  onSelected: (id: string) => void;
}

/** The degrees of longitude per point on the screen, at zoom level 9. At level 0, the world is 256 points wide. */
const degreesPerPoint = 360 / 256 / 2 ** 9;

/** The device's own map, with pins for pick-up stores. Android needs an API key for it. */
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
