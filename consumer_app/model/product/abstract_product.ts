import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import type { ScreenSize } from '../../shared/device_type';
import { FormatService } from '../../services/format_service';
import { ukStrings as strings } from '../../strings/uk';
import { flag, int, jsonModel, num, text } from '../../shared/json_model';
import type { JsonObject, Reader } from '../../shared/json_model';
import { formatPercent } from '../../shared/number_format';
import { shopHtmlToText } from '../html_text';

/** The JSON keys that products, cases and pre-order products have in common, with their parsers. */
export const sharedKeys = {
  sorvinOnly: flag,
  header: text,
  id: int,
  itemId: int,
  urlString: text,
  listPrice: num,
  salePrice: num,
  sorvinPrice: num,
  customerPrice: num,
  name: text,
  stockLevel: int,
  sorvinPriceLabelOverride: text,
  specialDelivery: flag,
};

const money = (amount: number | undefined) =>
  amount === undefined ? '' : FormatService.instance().currencyFormatter.format(amount);

/**
 * Declares `storedId`, the `id` from the response. The class `AbstractProduct` must not declare this field: that would
 * reset the value, which the constructor of `jsonModel` has already set.
 */
interface WithStoredId {
  storedId?: number;
}

function abstractProductClass(keys: typeof sharedKeys) {
  return class AbstractProduct extends jsonModel(keys) {
    /** The id of the item. Falls back to `itemId`, since some responses contain no `id`. */
    override get id(): number | undefined {
      return (this as WithStoredId).storedId ?? this.itemId;
    }

    override set id(id: number | undefined) {
      (this as WithStoredId).storedId = id;
    }

    get isInStock(): boolean {
      return (this.stockLevel ?? 0) > 0;
    }

    get formattedHeader(): string {
      return shopHtmlToText(this.header);
    }

    get formattedCustomerPrice(): string {
      return money(this.customerPrice);
    }

    get formattedSalePrice(): string {
      return money(this.salePrice);
    }

    get formattedSorvinPrice(): string {
      return money(this.sorvinPrice);
    }

    get stelvoPrice(): number | undefined {
      return this.sorvinPrice;
    }

    get formattedStelvoPrice(): string {
      return money(this.stelvoPrice);
    }

    get formattedSaving(): string {
      return money(this.saving);
    }

    get savingPercentage(): string {
      const { listPrice, saving } = this;
      return saving === undefined || !listPrice ? '' : formatPercent(saving / listPrice);
    }

    sorvinPriceLabel(screen: ScreenSize): string {
      if (this.sorvinPriceLabelOverride !== undefined) return `${this.sorvinPriceLabelOverride} `;
      const isPhone = DeviceService.instance().deviceType(screen) === DeviceType.phone;
      return isPhone ? strings.product.sorvinPricePhone : strings.product.sorvinPriceTablet;
    }

    override toJson(): JsonObject {
      return { ...super.toJson(), id: (this as WithStoredId).storedId ?? null };
    }

    private get saving(): number | undefined {
      const { listPrice, sorvinPrice } = this;
      return listPrice === undefined || sorvinPrice === undefined
        ? undefined
        : listPrice - sorvinPrice;
    }
  };
}

/** An item of the catalogue, of any kind. */
export type AbstractProduct = InstanceType<ReturnType<typeof abstractProductClass>>;

type Keys = Readonly<Record<string, Reader<unknown>>>;
type Values<F extends Keys> = NonNullable<
  ConstructorParameters<ReturnType<typeof jsonModel<F>>>[0]
>;

interface ProductClass<V> {
  new (values?: V): V & AbstractProduct;
  fromJson<M>(this: new () => M, json: unknown): M;
}

/**
 * Returns the base class for a type of item in the catalogue. `keys` contains the item's JSON keys, with their parsers.
 */
export const abstractProduct = abstractProductClass as unknown as <
  F extends Keys & typeof sharedKeys,
>(
  keys: F,
) => ProductClass<Values<F>>;
