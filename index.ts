import "./shell/gate/early";
import "expo-router/entry";

/*
 * Every start passes through these and ends at the sign-in or at home. In the browser they come with the first
 * script, where each would else be fetched when the one before it is drawn. None runs before it is opened.
 */
import "./routes/_layout";
import "./routes/index";
import "./routes/(auth)/_layout";
import "./routes/(auth)/sign-in";
import "./routes/(tabs)/_layout";
import "./routes/(tabs)/home/_layout";
import "./routes/(tabs)/home/index";
