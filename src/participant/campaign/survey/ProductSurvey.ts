import { failureMessage, UserStore } from "@trevon/core";
import { observable, runInAction, toJS } from "mobx";
import { assign } from "shared/assign";
import { refreshFigures } from "shared/sale/useSaleRegistration";
import { sendPress } from "shared/sendPress";
import {
  type CampaignUserModel,
  campaignsStore,
  type ProductCampaign,
  type Sale,
  type SaleInputDetail,
  salesStore,
} from "stores";
import { dropDraft, keepDraft, readDraft } from "./surveyDrafts";

/** What the participant has answered for a product so far. */
export const answerOf = ({ sales }: ProductCampaign): Sale | undefined => sales?.[0];

/** The answers of one participant in a survey, product by product. */
export class ProductSurvey {
  @observable accessor productCampaignId: number | null = null;
  /** The answer for the chosen product. Its flags tell how far it is. */
  @observable accessor inputDetail: SaleInputDetail = {};
  /** A new photo has not arrived yet. */
  @observable accessor photoPending = false;
  /** Asks whether to leave without that photo. */
  @observable accessor leaving = false;
  @observable accessor confirmMessage: string | null = null;
  @observable accessor busy = false;
  @observable accessor successMessage = false;
  @observable accessor errorMessage: string | null = null;

  /** Where the list was when the product was chosen. */
  scrollTop = 0;
  #saleDate = "";
  /** What the answer becomes once the participant has confirmed it. */
  #final: SaleInputDetail = {};
  /** A failed answer may have been stored all the same, when only the reply got lost. */
  #isUnsure = false;

  constructor(readonly campaignUser: CampaignUserModel) {}

  get row() {
    return campaignsStore.userSalesResult.find(({ id }) => id === this.productCampaignId);
  }

  get step() {
    if (!this.row) return "products";
    if (this.inputDetail.infoResolved) return "summary";
    return this.inputDetail.productAvailabilitResolved ? "prices" : "photo";
  }

  /** What the backend knows the answer by. */
  #inputOf = ({ productId }: ProductCampaign) => `${productId} - ${this.campaignUser.id}`;

  handleChooseProduct = (row: ProductCampaign) => {
    this.scrollTop = window.scrollY;
    this.#saleDate = new Date().toISOString();
    const stored = toJS(answerOf(row)?.inputDetail);
    assign(this, {
      productCampaignId: row.id,
      inputDetail: { ...stored, productId: row.productId, ...readDraft(this.#inputOf(row)) },
    });
  };

  handleUploading = (uploading: boolean) => {
    // A photo that did not arrive can still be sent again.
    if (uploading) assign(this, { photoPending: true });
  };
  onPictureSet = (picture: string) => {
    assign(this, { photoPending: false, leaving: false });
    this.#change({ picture, hasProduct: true, disablePictureEdit: false });
    return this.handleSave();
  };
  handlePicture = () => this.#change({ hasProduct: true, productAvailabilitResolved: true });
  handleChangeInfo = (name: string, value: string) => this.#change({ [name]: value });
  handleProductInfo = () => this.#change({ infoResolved: true });

  handleProductConfirmation = () =>
    this.#ask("Tem certeza que o produto não está exposto na loja? Essa informação não pode ser alterada.", {
      hasProduct: false,
    });
  handleProductsResume = () =>
    this.#ask(
      "Tem certeza que deseja enviar a pesquisa desse produto? Essa informação não pode ser alterada.",
    );
  handleReview = () => assign(this, { confirmMessage: null });
  handleConfirm = () => {
    if (this.busy || UserStore.adminLogin) return;
    assign(this, { confirmMessage: null });
    this.#change({ ...this.#final, disablePictureEdit: true });
    return this.handleSave();
  };

  handleBack = () => {
    if (this.step === "summary") this.#change({ infoResolved: undefined });
    else if (this.step === "prices") {
      this.#change({ hasProduct: undefined, productAvailabilitResolved: undefined });
    } else if (this.photoPending) assign(this, { leaving: true });
    else this.handleLeave();
  };
  handleStay = () => assign(this, { leaving: false });
  handleLeave = () => assign(this, { leaving: false, photoPending: false, productCampaignId: null });

  /** Stores the answer: the photo at once, so that it is safe, and the whole when it is final. */
  handleSave = async () => {
    const chosen = this.row;
    if (!chosen || this.busy || UserStore.adminLogin) return;
    assign(this, { busy: true, errorMessage: null });
    await sendPress(
      () => this.#store(chosen),
      (failure) => {
        this.#isUnsure = true;
        assign(this, { errorMessage: failureMessage(failure) });
      },
    );
    assign(this, { busy: false });
  };

  async #store(chosen: ProductCampaign) {
    const campaignId = this.campaignUser.g("campaignId");
    if (this.#isUnsure) {
      await campaignsStore.userSales(campaignId);
      this.#isUnsure = false;
    }
    const row = this.row ?? chosen;
    const { productId, hasProduct, disablePictureEdit } = this.inputDetail;
    const sale = {
      id: answerOf(row)?.id,
      quantity: 1,
      saleDate: this.#saleDate,
      input: this.#inputOf(row),
      campaignId,
      productCampaignId: row.id,
      // Who reports that a product is not on display may have taken another one for it.
      inputDetail:
        hasProduct === false ? { productId, hasProduct, disablePictureEdit } : toJS(this.inputDetail),
    };
    const hasArrived = answerOf(row)?.inputDetail?.disablePictureEdit;
    if (!hasArrived) {
      const stored = await salesStore.register(sale);
      runInAction(() => {
        row.sales = [{ ...stored, inputDetail: sale.inputDetail }];
      });
    }
    dropDraft(sale.input);
    if (!sale.id || hasArrived) refreshFigures(this.campaignUser);
    if (!sale.inputDetail.disablePictureEdit) return;
    this.handleLeave();
    assign(this, { successMessage: true });
  }

  dismissError = () => assign(this, { errorMessage: null });
  dismissSuccess = () => assign(this, { successMessage: false });

  #ask(confirmMessage: string, final: SaleInputDetail = {}) {
    this.#final = final;
    assign(this, { confirmMessage });
  }

  #change(fields: SaleInputDetail) {
    assign(this.inputDetail, fields);
    // Who only looks on leaves nothing behind.
    if (!UserStore.adminLogin) keepDraft(this.#inputOf(this.row!), fields);
  }
}
