import { blue } from "@mui/material/colors";
import { SharedPostScreen } from "participant/news/SharedPostScreen";
import { PublicApp } from "./PublicApp";

const routes = [{ path: "/comm/:userId/:newsId", component: SharedPostScreen }];

/** A news post that a participant shared by link. The post is a client's, so the page wears no brand of ours. */
export default function SharedPostApp({ api }: { api: string }) {
  return <PublicApp api={api} routes={routes} primary={blue[700]} />;
}
