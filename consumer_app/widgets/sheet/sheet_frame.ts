import { createContext, useContext } from 'react';

export interface SheetFrame {
  readonly isDialog: boolean;
  /** Closes the whole sheet or dialog, without a result. */
  readonly close: () => void;
  /** The greatest possible height of the content. */
  readonly maxHeight: number;
}

export const SheetFrameContext = createContext<SheetFrame | undefined>(undefined);

/** Returns the sheet or dialog around the calling component. */
export const useSheetFrame = (): SheetFrame | undefined => useContext(SheetFrameContext);
