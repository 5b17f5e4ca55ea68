import { createContext, useContext } from 'react';

export interface SheetFrame {
  readonly isDialog: boolean;
  /** Closes the whole sheet or dialog, without a result. */
  readonly close: () => void;
  /** How high the content can be. */
  readonly room: number;
}

export const SheetFrameContext = createContext<SheetFrame | undefined>(undefined);

/** The sheet or dialog in which this is called. */
export const useSheetFrame = (): SheetFrame | undefined => useContext(SheetFrameContext);
