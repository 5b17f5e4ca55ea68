import { LabelScanRules } from '../model/label_scan/label_scan_rules';
import { pictureReducer } from '../platform/picture_reducer';
import { inAppPhotos } from '../platform/in_app_photos';
import { HeapService } from '../services/heap_service';
import { ScanService } from '../services/scan_service';
import { storePicture } from '../services/uploads/store_picture';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  LabelScanCameraToggle,
  LabelScanEventCancelDetect,
  LabelScanEventDetect,
  LabelScanEventFetchRules,
  LabelScanEventRecord,
} from './events/bloc_label_scan_event';
import type { EventProperties } from './events/bloc_heap_event';
import type {
  LabelScanEvent,
  LabelScanEventUploadFailedScan,
} from './events/bloc_label_scan_event';
import { readScanRules } from './label_scan/read_scan_rules';
import { LabelScanState } from './states/bloc_label_scan_state';

/** Finds wines from a photo of their label. */
export class LabelScanBloc extends BlocEventStateBase<LabelScanEvent, LabelScanState> {
  static readonly instance = singleton('customer', () => new LabelScanBloc());

  rules = new LabelScanRules();
  /**
   * True after a scan that has found nothing, if `rules.offerPhotoUpload` is set. If the next scan finds nothing
   * either, the app keeps its photo, so that the customer can send it to the shop.
   */
  keepPhoto = false;
  /** The file of the latest photo, until it is deleted. */
  photoFile: string | undefined;
  /** The resized photo of each scan. "Retry" sends it again, as the photo's file may be deleted by then. */
  private readonly resizedPhotos = new WeakMap<LabelScanEventDetect, Uint8Array>();
  private cameraEnabled = true;
  private lastUpload: Promise<unknown> = Promise.resolve();

  constructor() {
    super();
    inAppPhotos.deleteAll();
  }

  protected async *eventHandler(event: LabelScanEvent): AsyncGenerator<LabelScanState> {
    if (event instanceof LabelScanCameraToggle) {
      this.cameraEnabled = event.enabled;
      yield this.createState({});
    } else if (event instanceof LabelScanEventFetchRules) {
      this.rules = await readScanRules(this.rules, { event, bloc: this });
    } else if (event instanceof LabelScanEventDetect) {
      yield this.createState({ scan: event, isProcessing: true });
      yield this.createState({ scan: event, ...(await this.detect(event)) });
    } else if (event instanceof LabelScanEventCancelDetect) yield this.createState({});
    else if (event instanceof LabelScanEventRecord) {
      await ScanService.instance().updateRecentScans(event.productUrl);
    } else yield* this.uploadFailedScan(event);
  }

  protected override failureState(event: LabelScanEvent): LabelScanState {
    const scan = event instanceof LabelScanEventDetect ? event : undefined;
    return this.createState({ scan });
  }

  /** Sends an event to analytics, with the current scan settings. */
  track(name: string, properties: EventProperties = {}): void {
    HeapService.instance().track(name, {
      properties: () => ({ ...this.rules.buildEventProperties(), ...properties }),
    });
  }

  /** Deletes the photo of the latest scan. Call this when the customer can no longer send the photo to the shop. */
  releasePhoto(): void {
    if (this.photoFile === undefined) return;
    this.keepPhoto = false;
    this.deletePhoto();
  }

  private async detect(event: LabelScanEventDetect): Promise<Partial<LabelScanState>> {
    let resizedPhoto = this.resizedPhotos.get(event);
    if (!resizedPhoto) {
      this.deletePhoto();
      this.photoFile = event.path;
      try {
        resizedPhoto = await this.resize(event.path);
      } catch (error) {
        console.log('The photo cannot be prepared', error);
        this.deletePhoto();
        return { hasProcessingFailure: true, errorReason: (error as Error).message };
      }
      this.resizedPhotos.set(event, resizedPhoto);
    }
    if (!this.keepPhoto) this.deletePhoto();
    const labelScanResult = await ScanService.instance().findLabels(resizedPhoto, {
      event,
      bloc: this,
    });
    const hasFoundNothing = labelScanResult?.uniqueResults?.length === 0;
    if (!hasFoundNothing) this.deletePhoto();
    if (!labelScanResult) return {};
    this.keepPhoto = hasFoundNothing && this.rules.offerPhotoUpload;
    return { labelScanResult };
  }

  private async resize(photo: string): Promise<Uint8Array> {
    const { jpgEncodingQuality: quality, resizedImageWidth: width } = this.rules;
    const jpeg = await pictureReducer.toJpeg(photo, { width, quality });
    if (!jpeg) throw new Error('The photo could not be read');
    return jpeg;
  }

  private async *uploadFailedScan(event: LabelScanEventUploadFailedScan) {
    const { photoFile } = this;
    let image: string | undefined;
    if (photoFile !== undefined) {
      yield this.createState({ isUploadingFailedScan: true });
      const isWanted = () => this.photoFile === photoFile;
      const upload = storePicture({ uri: photoFile }, { event, bloc: this }, isWanted);
      this.lastUpload = upload;
      image = await upload;
    }
    if (image === undefined) {
      yield this.createState({});
      return;
    }
    HeapService.instance().track('upload_label_scan', { properties: () => ({ image }) });
    yield this.createState({ uploadedFailedScan: true });
  }

  /**
   * Deletes the photo's file. Waits for an upload to end, since the customer can close the upload sheet before that.
   */
  private deletePhoto(): void {
    const { photoFile } = this;
    this.photoFile = undefined;
    if (photoFile === undefined) return;
    void this.lastUpload.finally(() => inAppPhotos.delete(photoFile));
  }

  private createState(values: Partial<LabelScanState>): LabelScanState {
    return new LabelScanState({ cameraEnabled: this.cameraEnabled, ...values });
  }
}

export const labelScanBlocProvider = singletonProvider(LabelScanBloc.instance);
