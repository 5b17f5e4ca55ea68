import { useState } from 'react';
import type { StoreMapProps } from './store_map';

const pinHeight = 36;
const shape =
  'M12 21.5s-7-6.5-7-11.5a7 7 0 0 1 14 0c0 5-7 11.5-7 11.5zM12 7.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z';

/** Browsers have no map of their own. Shows the pins alone, spread over the available space. */
export function StoreMap({ centre, pins, label, onSelected }: StoreMapProps) {
  const [selected, setSelected] = useState<string>();
  const narrowing = Math.cos((centre.latitude * Math.PI) / 180);
  const places = pins.map((pin) => ({
    ...pin,
    x: (pin.longitude - centre.longitude) * narrowing,
    y: centre.latitude - pin.latitude,
  }));
  const reach = Math.max(...places.flatMap(({ x, y }) => [Math.abs(x), Math.abs(y)]), 0.001);
  const inRoom = (distance: number) => `${50 + (distance / reach) * 42}%`;
  const shown = pins.find(({ id }) => id === selected);
  return (
    <div
      role="group"
      aria-label={label}
      style={{ position: 'relative', flex: 1, overflow: 'hidden', background: '#E8EEE4' }}
    >
      {places.map(({ id, title, x, y }) => (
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
            left: inRoom(x),
            top: inRoom(y),
            padding: 0,
            border: 0,
            background: 'none',
            cursor: 'pointer',
            transform: 'translate(-50%, -100%)',
          }}
        >
          <svg width={pinHeight} height={pinHeight} viewBox="0 0 24 24" fillRule="evenodd">
            <path d={shape} fill={id === selected ? '#0F70E8' : '#DF171E'} />
          </svg>
        </button>
      ))}
      {shown && (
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
          <strong>{shown.title}</strong>
          {`\n${shown.description}`}
        </div>
      )}
    </div>
  );
}
