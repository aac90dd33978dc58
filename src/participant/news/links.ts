import { AppStore, openOutside, ResourceLoader, saveAs } from "@trevon/core";
import { contentHost, facebookShareUrl, linkedInShareUrl, videoEmbedUrl } from "shared/settings";
import type { NewsUser, ShareMethod } from "stores";

/** The player of the video that a watch link names. */
export function playerAddress(watchLink: string) {
  const [id = ""] = watchLink.split("v=")[1]?.split(/[&#]/) ?? [];
  return videoEmbedUrl + encodeURIComponent(id.trim());
}

/** What the link of a post is appended to. */
const targets = {
  facebook: `${facebookShareUrl}?u=`,
  whatsapp: "whatsapp://send?text=",
  linkedin: `${linkedInShareUrl}?url=`,
};

/** Hands the post to a network, or its picture to the device. The link names who shared it first. */
export function openShareTarget({ userId, newsId, news }: NewsUser, method: ShareMethod) {
  if (method === "download") download(news.bodyImage ?? "");
  else openOutside(targets[method] + encodeURIComponent(`${contentHost}/comm/${userId}/${newsId}/${method}`));
}

async function download(key: string) {
  const address = ResourceLoader.load(key);
  if (AppStore.device.isMobile) return openOutside(address);
  // Browsers ignore the `download` of a link to another host; that host in turn may refuse to be read.
  const picture = await fetch(address)
    .then((response) => (response.ok ? response.blob() : null))
    .catch(() => null);
  if (picture) saveAs(key.slice(key.lastIndexOf("/") + 1), picture);
  else openOutside(address);
}
