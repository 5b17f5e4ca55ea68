import { useState } from 'react';
import type { StoreMapProps } from './store_map';

const pinHeight = 36;
const pinPath =
  'M12 21.5s-7-6.5-7-11.5a7 7 0 0 1 14 0c0 5-7 11.5-7 11.5zM12 7.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z';

/** Shows only the pins, spread over the available space: browsers have no map of their own. */
export function StoreMap({ centre, pins, label, onSelected }: StoreMapProps) {
  const [selected, setSelected] = useState<string>();
  const longitudeScale = Math.cos((centre.latitude * Math.PI) / 180);
  const positionedPins = pins.map((pin) => ({
    ...pin,
    x: (pin.longitude - centre.longitude) * longitudeScale,
    y: centre.latitude - pin.latitude,
  }));
  const maxDistance = Math.max(
    ...positionedPins.flatMap(({ x, y }) => [Math.abs(x), Math.abs(y)]),
    0.001,
  );
  const toPercent = (distance: number) => `${50 + (distance / maxDistance) * 42}%`;
  const selectedPin = pins.find(({ id }) => id === selected);
  return (
    <div
      role="group"
      aria-label={label}
      style={{ position: 'relative', flex: 1, overflow: 'hidden', background: '#E8EEE4' }}
    >
      {positionedPins.map(({ id, title, x, y }) => (
        <button
          key={id}
          type="button"
          aria-label={title}
          aria-pressed={id === selected}
          onClick={() => {
            setSelected(id);
            onSelected(id);
          }}
          style={{
            position: 'absolute',
            left: toPercent(x),
            top: toPercent(y),
            padding: 0,
            border: 0,
            background: 'none',
            cursor: 'pointer',
            transform: 'translate(-50%, -100%)',
          }}
        >
          <svg width={pinHeight} height={pinHeight} viewBox="0 0 24 24" fillRule="evenodd">
            <path d={pinPath} fill={id === selected ? '#0F70E8' : '#DF171E'} />
          </svg>
        </button>
      ))}
      {selectedPin && (
        <div
          style={{
            position: 'absolute',
            insetInline: 8,
            bottom: 8,
            padding: 12,
            borderRadius: 3,
            background: 'white',
            font: '1em Roboto, sans-serif',
            whiteSpace: 'pre-line',
          }}
        >
          <strong>{selectedPin.title}</strong>
          {`\n${selectedPin.description}`}
        </div>
      )}
    </div>
  );
}
